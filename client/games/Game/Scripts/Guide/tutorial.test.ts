/*
 * Plays the tutorial and the advanced practice from start to end, mostly through followTheHand,
 * which makes the move that the guide's hand shows. The callback given to it runs before each
 * move, so it sees the table as the step presents it and can try moves that the lesson must
 * refuse. The later tests cover leaving midway, skipping the tutorial, and the hints in live
 * games.
 */
import { expect, test } from "vitest";
import { CardType, MatchType } from "client/Scripts/Service/Constant";
import { stageClassic } from "server/features/classic/testing";
import { play } from "testing";
import { atTable, handOf, playCard, tapCard } from "../testing";
import { followTheHand, NEWCOMER, startPractice } from "./testing";

const { DefZado, Skip, Reverse, Exchange, Transfer, Shuffle, Diru } = CardType;

test("a new player follows the hand through the first game, and goes on to the newbie tasks", async () => {
  const game = await play({ uid: NEWCOMER, upTo: "greeted" });
  const hands = new Map<number, number[]>();
  const steps = await followTheHand(game, async (step) => {
    hands.set(step, handOf(game));
    // The exit must not react here, because this step lets only its highlighted control take
    // touches. If it did, the game would end and the list of steps below would come out shorter.
    if (step === 2) await game.tapAt(game.find("Header/NotRid").worldPosition);
    // Only the player of the lesson can be chosen.
    if (step === 10) await game.tapAt(game.find("PlayerList").children[1]!.worldPosition);
    if (step !== 5) return;
    // Only the card of the lesson can be played.
    await tapCard(game, Skip);
    await game.tap("GiveCard");
    // NewbieGuide.forbids makes the play button's handler return before it sends anything, so no
    // play follows from the tap.
    expect([game.shows("ChatToolbar"), game.asked("/user/update_cold_info")]).toEqual([false, 0]);
  });
  expect(steps).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13]);
  expect([hands.get(6), hands.get(13)]).toEqual([
    [Skip, Transfer, Reverse],
    [Skip, Exchange],
  ]);

  expect([game.top, game.shows("没玩过")]).toEqual(["NewbieTaskList", false]);
  // A request without an answer would have run out by then.
  await game.advance(11_000);
  expect([game.scene, game.me.is_tyro, game.toasts]).toEqual(["Home", false, []]);
  await game.reload();
  expect([game.scene, game.shows("Welcome")]).toEqual(["Home", false]);
});

test("the tutorial points at players whose pictures come late", async () => {
  const game = await play({
    uid: NEWCOMER,
    upTo: "greeted",
    // One avatar arrives 15 seconds late, after the highlighted list has been copied. The copy
    // therefore starts with four of the five faces, and gets the fifth only because
    // NewbieGuideAlert.update carries new frames over from the original.
    prepare: (_world, { faults }) => faults.plan("/files/avatar/tiger-face.png", { delay: 15_000 }),
  });
  await game.until("highlights/PlayerList");
  const faces = (list: string) =>
    game
      .find(list)
      .all(game.engine.Sprite)
      .map(({ frame }) => frame?.address)
      .filter((address) => address?.includes("/avatar/"));
  expect(faces("highlights/PlayerList")).toHaveLength(4);
  await game.advance(15_000);
  expect(faces("highlights/PlayerList")).toHaveLength(5);
});

test("who has never played gets the first game, may leave it midway, and is back on the real server", async () => {
  const game = await play({
    uid: NEWCOMER,
    upTo: "greeted",
    prepare: (world) => world.players.set(NEWCOMER, { is_tyro: false }),
  });
  await game.tap("没玩过");
  await game.tap("NewbieGuide/next");
  await game.tap("NewbieGuide/next");
  await game.tap("highlights/TakeCard");
  await game.tap("highlights/拆除@2x");
  await game.tap("highlights/4@2x");
  await game.tap("Header/NotRid");
  await game.arrive();
  // This hand is staged on the test's server and not by a script, so seeing it shows that the mock
  // connection is no longer in use.
  await atTable(game, { hands: [[Skip]] });
  expect([handOf(game), game.shows("NewbieGuide")]).toEqual([[Skip], false]);
});

test("a new player who comes by a team's invitation skips the tutorial", async () => {
  const game = await play({ uid: NEWCOMER, upTo: "greeted", query: { tid: "10001" } });
  expect(game.scene).toBe("Home");
});

test("the advanced practice completes its newbie task, and then asks nothing more", async () => {
  const game = await play();
  await startPractice(game);
  let last: number[] = [];
  const steps = await followTheHand(game, async (step) => {
    last = handOf(game);
    if (step !== 11) return;
    // Waits as long as a scripted turn lasts, so that a prompt to choose which comes late would be
    // caught too.
    await game.advance(20_000);
    expect(game.texts().filter((text) => text.startsWith("请选择"))).toEqual([]);
  });
  // The numbers are indexes into the script's stepConfig, not positions in time: step 12 is shown
  // between 7 and 8, and step 6 is not shown at all.
  expect(steps).toEqual([0, 1, 2, 3, 4, 5, 7, 12, 8, 9, 10, 11]);
  expect(last).toEqual([DefZado, Exchange]);
  expect(game.asked("/task_api/do_complete_task")).toBe(1);
});

test("each hint shows once, and only in the first live game on a device", async () => {
  const game = await play();
  const hint = () => game.findAll("GuideTips")[0]?.get(game.engine.Sprite)?.frame?.address.split("/").at(-1);
  const staging = { hands: [[Shuffle, Shuffle], [Skip]], pile: [Skip, Skip, Skip, Diru, Diru, Diru, Diru] };
  await atTable(game, staging);
  // The hint is read once after the deal and once after each shuffle. The first two readings find
  // a hint each, the third finds none, and neither does the fourth, in the second game.
  const seen = [hint()];
  for (const card of [Shuffle, Shuffle]) {
    await playCard(game, card);
    await game.advance(1000);
    seen.push(hint());
  }
  await game.tap("NotRid");
  await game.tap("quit_confirm");
  await game.arrive();
  await atTable(game, staging);
  expect([...seen, hint()]).toEqual(["zado_probability", "round_not_change", undefined, undefined]);
});

test("a device's first game shows no hints when it is a team's, though the mate comes late", async () => {
  const game = await play();
  const mate = 10_000_002;
  const table = stageClassic(game.world, [game.uid, mate], { matchType: MatchType.Team, first: 0 });
  await game.until(() => game.scene === "Game");
  // The mate enters only two seconds after the scene has opened, so the table is incomplete at
  // first and must still not be taken for an ordinary first game.
  await game.advance(2000);
  table.enter(mate);
  await game.until("Canvas/TakeCard", { within: 10_000 });
  await game.advance(1000);
  expect(game.shows("GuideTips")).toBe(false);
});
