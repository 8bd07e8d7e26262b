/*
 * Plays both dice boards from the player's side, against a game whose server state the tests can
 * set and whose answers they can delay or replace. Most of it guards the roll: the piece must walk
 * cell by cell, a failed or abandoned choice must not hold the next roll, and rewards must come
 * even if the page has gone. The rest covers tasks, likes and the winter's teams.
 */
import { expect, test } from "vitest";
import { TaskState } from "client/Scripts/Service/Constant";
import { BOTS } from "server/bots";
import { entrantOf } from "server/features/activities/programme";
import { winGames } from "server/features/activities/testing";
import { WinterAdventure } from "server/features/diceBoards/winter";
import { play, type Game } from "testing";
import type { BoardCell } from "./Scripts/BoardCell";
import { landingSpots } from "./Scripts/landing";
import { beInvited, lunarYear, standOn, winter } from "./testing";

/** The cells that show the piece. */
function pieces(game: Game): number[] {
  const cells = game.find("board").all<BoardCell>("BoardCell");
  // Returns a list and not one index, so that a missing piece or a second one shows up in a
  // comparison.
  return cells.flatMap(({ piece }, at) => (piece.active ? [at] : []));
}

test("a die lands by its seed, whole inside the area", () => {
  // Seed 0 gives 49297 / 233280 = 0.2113, so x = -200 + 58 + 0.2113 * 284 = -81.98. The next link
  // gives 0.7094, so y = -150 + 58 + 0.7094 * 184 = 38.53.
  const [spot] = landingSpots({ x: -200, y: -150, width: 400, height: 300 }, 1, 0);
  expect(spot).toEqual({ x: expect.closeTo(-81.98, 1), y: expect.closeTo(38.53, 1) });
});

// Both start two cells before the end of their ring, of 13 and 18 cells, so four steps have to
// wrap round to 2.
test.each([
  { ...lunarYear, board: lunarYear, from: 11, walk: [11, 12, 0, 1, 2], lapTitle: "走大运称号" },
  { ...winter, board: winter, from: 16, walk: [16, 17, 0, 1, 2], lapTitle: "雪球高手称号" },
])(
  "$bundle: chosen steps walk over the start, though a record comes meanwhile",
  async ({ board, from, walk, lapTitle }) => {
    const game = await play({ season: board.season });
    standOn(game, board, from);
    await game.open("ActPage", { targetActId: board.id });
    await game.tap("btn_specify");
    await game.tap("点击投掷");
    expect(game.toasts.at(-1)).toMatch("请先选择步数");
    await game.tap("4步");
    // Delays the record, which already holds the new position. Were it applied during the walk,
    // the piece would jump to cell 2 too early.
    game.faults.plan("/act_api/get_user_act_info", { delay: 300 });
    await game.tap("点击投掷");

    const seen = new Set<string>();
    // `add` returns the set, which is truthy, so every poll notes the piece and then checks for
    // the end. A set keeps the order of first insertion, which makes `seen` the path walked.
    await game.until(() => seen.add(String(pieces(game))) && game.shows("开心收下"));
    expect([...seen]).toEqual(walk.map(String));
    expect([game.shows(lapTitle), game.shows("die")]).toEqual([true, false]);
    await game.tap("开心收下");
    // `standOn` gave two coloured dice, and the throw used one.
    expect([pieces(game), game.shows("七彩骰子：1个")]).toEqual([[2], true]);
  },
);

test.each([lunarYear, winter])(
  "$bundle: a chooser that failed to open, or was closed, holds no roll",
  async (board) => {
    const game = await play({ season: board.season });
    const ring = standOn(game, board, 0);
    await game.open("ActPage", { targetActId: board.id });
    game.breakScripts(/SpecifyStepPopup|DiceRoll/);
    game.allowError(/SpecifyStepPopup|DiceRoll/);
    await game.tap("btn_specify");
    await game.advance(3000);
    expect(game.top).toBe("ActPage");
    // A roll returns at once while another is under way, so a die here proves that the failed
    // chooser left no lock behind.
    await game.tap("btn_random");
    await game.until("die");
    await game.until("开心收下");
    await game.settle();
    await game.closePopups();

    game.breakScripts(null);
    await game.tap("btn_specify");
    await game.tap("close", { in: game.top });
    // Read from the server's ring, as the ordinary die's result is not known beforehand. From 0
    // that die reaches 6 at most, so four more steps stay short of the start and need no wrapping.
    const from = ring.position;
    await game.tap("btn_specify");
    await game.tap("4步");
    await game.tap("点击投掷");
    await game.until(() => pieces(game)[0] === from + 4);
  },
);

test("the lunar year: a game earns a die and a box; a move outlives its page", async () => {
  const game = await play({ season: "lunarYear" });
  winGames(game.world, game.uid, 1);
  await game.open("ActPage", { targetActId: lunarYear.id });
  await game.tap("btn_open", { times: 2 });
  await game.tap("开心收下");
  await game.tap("btn_specify");
  expect([game.shows("今日已拆盒：1/3"), game.toasts.at(-1)]).toEqual([true, "暂无可用步数～"]);

  await game.tap("btn_getStep");
  await game.tap("task/state", { in: "ActLunarYearSpecialGetStepPopup" });
  await game.tap("close");
  await game.until("普通骰子：1个");
  await game.tap("btn_random");
  await game.until("die");
  // Leaves while the die is still out. The walk ends early, but the rewards of the move must open
  // all the same.
  await game.tap("back", { in: lunarYear.bundle });
  await game.tap("开心收下");
});

test("a move of no steps leaves the piece where it is, and the next roll is free", async () => {
  const game = await play({ season: "lunarYear" });
  standOn(game, lunarYear, 3);
  // With no steps `roll` skips the animation. Two requests in the end show that the first roll
  // released its lock.
  game.faults.answer("/act_api/do_move_step", { move_step: 0, reward_array: [] });
  await game.open("ActPage", { targetActId: lunarYear.id });
  await game.tap("btn_random");
  await game.tap("btn_random");
  expect([pieces(game), game.shows("die"), game.asked("/act_api/do_move_step")]).toEqual([[3], false, 2]);
});

test("likes in a game are rewarded three times a day", async () => {
  const game = await play({ season: "lunarYear" });
  const bob = await game.other(10000002);
  let rewarded = 0;
  // Far more likes than the daily limit, so that the limit is what stops the count at 3.
  for (const target_uid of BOTS.slice(0, 20)) {
    const answer = await bob.post("/user/give_like_to_user", { target_uid, is_in_game: true });
    rewarded += answer.reward_info?.length ?? 0;
  }
  expect(rewarded).toBe(3);
});

test("the winter: the ring tasks show their own rewards, and so does the claim", async () => {
  const game = await play({ season: "winter" });
  const adventure = entrantOf(game, WinterAdventure);
  const { special_act } = adventure.record();
  const task_array = special_act.task_array.map((task) => ({
    ...task,
    reward_array: [],
    state: TaskState.FINISHED,
  }));
  // The record and the claim's answer both come without rewards, so the ones seen below must be
  // supplied by the client.
  adventure.record = () => ({ special_act: { ...special_act, task_array } });
  game.faults.answer("/act_api/recv_task_reward", {});
  await game.open("ActPage", { targetActId: winter.id });
  await game.tap("奇遇同行");
  const tasks = game.findAll("task", { in: winter.bundle });
  expect(tasks.map((task) => game.texts(task).slice(1, 3))).toEqual([
    ["x520", "x15天"],
    ["x1314", "x30天"],
  ]);
  await game.tap("task/state", { nth: 1 });
  await game.until("开心收下");
  expect(game.texts("ActWinterAdventureRewardPreview")).toEqual(
    expect.arrayContaining(["x1314", "奇遇值", "x30天"]),
  );
});

test("the winter: invitations are answered, a lap pays the team, and parting clears it", async () => {
  const game = await play({ season: "winter" });
  beInvited(game);
  // The last of 18 cells, so whatever the die shows completes a lap.
  standOn(game, winter, 17);
  await game.open("ActPage", { targetActId: winter.id, anchor: "beinvite" });
  await game.tap("确认组队");
  await game.until(() => game.findAll("shortName").length === 1);
  // Accepts the second invitation, which lapsed when the first made a team.
  await game.tap("确认组队");
  expect([game.toasts.slice(-2), game.top]).toEqual([["组队成功～", "邀请已失效"], "ActPage"]);

  await game.tap("雪球大战");
  await game.tap("btn_random");
  await game.until("开心收下");
  await game.settle();
  expect(game.texts("ActWinterAdventureRewardPreview")).toEqual(expect.arrayContaining(["奇遇值", "x300"]));
  await game.tap("开心收下");
  await game.tap("奇遇同行");
  await game.until("奇遇值：300");

  await game.tap("解除组队");
  await game.tap("解除组队", { in: "ActWinterAdventureConfirmJoin" });
  await game.until("奇遇值：0");
  await game.tap("邀请好友");
  await game.tap("invite");
  await game.tap("我知道了");
  await game.advance(2000);
  await game.tap("close");
  await game.until("解除组队");
});
