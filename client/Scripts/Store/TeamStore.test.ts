/*
 * Checks that observers follow the team, that the room store gets a matching copy, and that prop
 * choices on the device reach the server. The stores are single objects shared by the tests. The
 * first test expects no team at its start, so it has to stay first; the others begin by putting in
 * a whole team.
 */
import { autorun } from "mobx";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { GamePlayType, MatchType, UserStatus } from "client/Scripts/Service/Constant";
import { kmatch } from "client/Scripts/Service/protobuf";
import { signInAtServer } from "client/testing";
import type { GameServer } from "server/index";
import { RoomStore } from "./RoomStore";
import { propUseStatusKey, TeamStore } from "./TeamStore";

let server: GameServer;

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  server = await signInAtServer();
});
afterAll(() => server.close());

const { Default, Matching } = kmatch.TeamState;
const room = {
  tid: 12,
  owner: 1,
  gameType: GamePlayType.Angry,
  matchType: MatchType.TeamRoom,
  betLevel: 0,
  userArray: [1, 2, 3, 4].map((uid) => ({ uid, seatNum: uid, state: 1 })),
  teamState: Default,
};

test("whoever reads the team follows it, from a whole team over one field to none", () => {
  const seen: unknown[] = [];
  const stop = autorun(() => {
    const { isRoom, isTeam, isMatching, teamInfo } = TeamStore;
    seen.push([isRoom, isTeam, isMatching, teamInfo.userArray.length]);
  });
  TeamStore.update(room);
  expect([RoomStore.getRid(), RoomStore.getGid()]).toEqual([12, 0]);
  // Player 4 is at position 3, and 3 / 2 rounds down to channel 1; 9 is not in the team, and its
  // -1 is raised to 0.
  expect([4, 9].map((uid) => TeamStore.getPartyId(uid))).toEqual([1, 0]);
  RoomStore.setStatus(UserStatus.GAMING);
  // Without a tid the room store is not filled again; filling it would put the status back to
  // FREE.
  TeamStore.update({ teamState: Matching });
  expect(RoomStore.getStatus(), "only a whole team counts").toBe(UserStatus.GAMING);
  TeamStore.update({ tid: 0 });
  stop();
  // One entry for each update: the fields of a team change in one action, so no half-filled team
  // is seen.
  expect(seen).toEqual([
    [false, false, false, 0],
    [true, true, false, 4],
    [true, true, true, 4],
    [false, false, false, 0],
  ]);
  expect(TeamStore.teamInfo.userArray).toEqual([]);
});

test("the room store has the team as a room with seats, or as a group with a stake", () => {
  TeamStore.update(room);
  RoomStore.updateReadyStatus({ uid: 3, seat: 3, status: 2 });
  // Seat 4 belongs to player 4, so this changes nothing and that seat's ready stays 1.
  RoomStore.updateReadyStatus({ uid: 3, seat: 4, status: 2 });
  expect(RoomStore.getPlayerList().map(({ ready }) => ready)).toEqual([1, 1, 2, 1]);
  expect([RoomStore.getRoomTitleIdx(), RoomStore.getInviteData()]).toEqual([3, '{"rid":12,"game_type":2}']);

  // A single match is a group, so nobody has a seat, and level 3 becomes index 2, whose rate is 8.
  TeamStore.update({ ...room, matchType: MatchType.Single, betLevel: 3 });
  expect([RoomStore.getPlayerSeat(3), RoomStore.getGameRateTitle()]).toEqual([-1, "中级场"]);
  expect(RoomStore.getShareData().query).toMatch(/^inviter=\d+&gid=12&rate=8&game_type=1&/);
  RoomStore.clear();
  expect([RoomStore.getShareData().query.includes("game_type"), RoomStore.getGameRate()]).toEqual([false, 1]);
});

test("the props chosen on this device win over the server's", async () => {
  TeamStore.update({ ...room, matchType: MatchType.Single, betLevel: 1 });
  await TeamStore.updateProps();
  expect(TeamStore.propList).toEqual([{ prop_id: 1, status: 0, num: 2 }]);

  StorageUtil.setItem(propUseStatusKey(1), 1);
  // The refusal holds for one request, so the first correction fails and the server's status 0
  // stays; the next call sends it again.
  server.faults.plan("/prop_api/use_buff_card", { refuse: { code: 500, msg: "忙" }, times: 1 });
  await TeamStore.updateProps();
  expect(TeamStore.propList[0]?.status, "not accepted").toBe(0);
  await TeamStore.updateProps();
  expect(TeamStore.propList[0]?.status).toBe(1);

  StorageUtil.setItem(propUseStatusKey(1), 0);
  await TeamStore.updateProps();
  expect(TeamStore.propList[0]?.status).toBe(0);
});
