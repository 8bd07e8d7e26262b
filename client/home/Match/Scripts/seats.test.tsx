/*
 * Checks that FriendSeat and TeamSeat show the right player when records arrive late or not at
 * all. Both stand on one stage with fake timers, and the request for records is replaced by one
 * whose delay depends on the uid. sit changes both seats at once, so each expectation holds the
 * two against the same result.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Component, component, Node, prefab, stage } from "engine";
import { advance } from "engine/testing";
import { Api } from "client/Scripts/Service/Api";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { FriendSeat, TeamSeat } from "../Blocks/seats";
import { MatchSeat } from "./MatchSeat";
import { SetAvatar } from "./SetAvatar";

@component("SeatHolder")
class SeatHolder extends Component {}

const Seats = prefab(
  SeatHolder,
  {},
  <node>
    <FriendSeat index={0} />
    <TeamSeat index={1} />
  </node>,
);

// Pictures are not loaded here.
vi.spyOn(console, "error").mockReturnValue();
/** Each player's record takes as many seconds as the uid says. Player 1 has none. */
vi.spyOn(Api, "getOthersUserInfo").mockImplementation(async (uids) => {
  // Of several uids the greatest counts: 2 and 5 together take 5 seconds.
  await new Promise((resolve) => setTimeout(resolve, Math.max(...uids) * 1000));
  const known = uids.filter((uid) => uid > 1);
  return [null, known.map((uid) => ({ uid, nickname: `player ${uid}`, vip_level: 0 }) as UserInfo)];
});

let seats: Node;

beforeEach(() => {
  vi.useFakeTimers();
  stage.run(new Node("Canvas"));
  seats = Seats.create();
  stage.scene!.append(seats);
});

const friend = () => seats.first(SetAvatar)!;
const mate = () => seats.first(MatchSeat)!;
const names = () => [friend().nameLabel.text, mate().nickname!.text];

function sit(uid: number): void {
  friend().init(uid);
  if (uid) mate().setUser(uid);
  else mate().resetToEmpty("邀请好友");
}

test("a slow record never lands on a seat that belongs to somebody else by now", async () => {
  sit(5);
  await advance(1000);
  sit(2);
  // Player 5's record is due at second 5, player 2's at second 1 + 2 = 3. By second 7 both have
  // come, the outdated one last.
  await advance(6000);
  expect(names()).toEqual(["player 2", "player 2"]);
  sit(3);
  sit(0);
  // Player 3's record would come after 3 seconds, when the seats are already free.
  await advance(4000);
  expect(names()).toEqual(["邀请好友", "邀请好友"]);
  expect([friend().avatar.node.active, mate().avatarComp.node.active]).toEqual([false, false]);
});

test("who has no record sits there without a name, and not under that of the player before", async () => {
  sit(2);
  await advance(3000);
  // Player 1 is missing from an answer without an error, so the old name must go while the avatar
  // stays.
  sit(1);
  await advance(2000);
  expect([names(), friend().avatar.node.active, mate().avatarComp.node.active]).toEqual([
    ["", ""],
    true,
    true,
  ]);
});
