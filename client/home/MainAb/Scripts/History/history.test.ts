/*
 * Runs the history tab against the test world's server. Finished games are added to `Histories` or
 * are there already, `showHistory` lays out the tab, and taps then lead through rows, detail and
 * replay. Refusals and unreadable answers are planned on `game.faults` before the tap that sends
 * the request.
 */
import { expect, test } from "vitest";
import type { Toggle } from "engine";
import { MatchType } from "client/Scripts/Service/Constant";
import { BOTS } from "server/bots";
import { Histories } from "server/features/history/histories";
import type { FinishedGame } from "server/table/hooks";
import { play } from "testing";
import { showHistory } from "./testing";

/**
 * Gives `uid` and five bots the same outcome, which makes the six players of a 3v3 game. `more` is
 * spread last, so its fields win.
 */
function gameOf(uid: number, more: Partial<FinishedGame>): FinishedGame {
  const outcome = { rank: 1, coin: 12, xp: 2, totalReward: 0, torchLevel: 0, isDeserter: false };
  const outcomes = [uid, ...BOTS.slice(0, 5)].map((other) => ({ ...outcome, uid: other }));
  return {
    rid: 900,
    mode: "classic",
    matchType: MatchType.Single,
    betLevel: 2,
    seats: [],
    startedAt: Date.now(),
    outcomes,
    ...more,
  };
}

test("a row says what its kind of match has to say", async () => {
  const game = await play();
  const kinds = [MatchType.SingleRoom, MatchType.SingleChallenge, MatchType.Clan3v3];
  for (const [rid, matchType] of kinds.entries())
    game.world.part(Histories).add(gameOf(game.uid, { rid: 900 + rid, matchType }));
  await showHistory(game);
  const rows = game
    .findAll("GameRecordItem")
    .map((row) => game.texts(row).filter((text) => !text.includes(":")));
  // The game added last comes first, so the rows stand in the reverse order of `kinds`. The first
  // two remaining texts of a row are not compared.
  expect(rows.slice(0, 3).map((texts) => texts.slice(2))).toEqual([
    ["战队三人挑战赛", "积分+12"],
    ["个人挑战赛", "+12", "经验", "+2"],
    ["个人房间", "初级场", "经验", "+2"],
  ]);
  await game.tap("战队三人挑战赛");
  // All six players won 12, so the detail repeats the amount for each of them.
  expect(game.findAll("积分：+12")).toHaveLength(6);
  expect(game.texts("GameRecordDetail")).not.toContain("经验");
});

test("the owner hides their history, and then the server gives it to nobody else", async () => {
  const game = await play();
  const stranger = await game.other(10_000_002);
  // Named so that this sheet can be removed below, before the same history is shown again. Seen
  // from outside, it has neither the box nor, in the detail, the replay button.
  (await showHistory(game, stranger.uid)).name = "theirs";
  expect(game.shows("允许其他玩家查看历史记录")).toBe(false);
  await game.tap("个人赛");
  expect(game.shows("查看回放")).toBe(false);
  await game.tap("确定");
  game.find("theirs").destroy();

  await stranger.post("/user/show_game_record", { show_game_record: false });
  await showHistory(game, stranger.uid);
  expect([game.shows("Ta已隐藏战绩"), game.shows("GameRecordItem")]).toEqual([true, false]);

  await showHistory(game);
  game.faults.plan("/user/show_game_record", { refuse: { code: 500, msg: "太挤了" }, times: 1 });
  // The box goes back after the refusal, so the second tap switches it off.
  for (let taps = 0; taps < 2; taps++) await game.tap("允许其他玩家查看历史记录");
  // One toast for the one refusal. The second tap did hide the games, yet their owner still sees
  // them.
  expect([game.toasts, game.shows("GameRecordItem")]).toEqual([["太挤了"], true]);
  expect(await stranger.post("/game_api/get_user_game_record", { target_uid: game.uid })).toMatchObject({
    game_record: [],
  });
  // Hiding closes the detail as well, not just the list.
  await expect(
    stranger.post("/game_api/get_game_detail", { target_uid: game.uid, game_id: 8 }),
  ).rejects.toThrow("没有找到");
});

test("after quick taps that are all refused, the box stands as before", async () => {
  const game = await play();
  await showHistory(game);
  // Without `times` the refusal holds for all four taps, and each arrives a second late.
  game.faults.plan("/user/show_game_record", { refuse: { code: 500, msg: "太挤了" }, delay: 1000 });
  for (let taps = 0; taps < 4; taps++) {
    await game.tap("允许其他玩家查看历史记录");
    // Lets the refusals of the first two taps arrive before the next pair is sent, so the box has
    // to recover twice.
    if (taps === 1) await game.advance(1500);
  }
  await game.advance(2500);
  expect(game.component<Toggle>("Toggle", "visibility").checked).toBe(true);
});

test("a replay that does not exist or cannot be read leaves the player on the detail", async () => {
  const game = await play();
  // A game of this mode has no replay to show: the view turns it down before asking the server.
  game.world.part(Histories).add(gameOf(game.uid, { mode: "duverIzu", matchType: MatchType.SingleRoom }));
  await showHistory(game);
  await game.tap("个人房间");
  await game.tap("查看回放");
  await game.tap("确定");
  game.expectError("解码压缩字符串失败");
  game.faults.answer("/game_api/get_playback_info", { game_data: "bm8=" });
  await game.tap("个人赛");
  // The second tap falls into the first one's run and is dropped by `noRepeat`.
  await game.tap("查看回放", { times: 2 });
  expect(game.toasts).toEqual([expect.stringMatching(/^暂不支持查看.+对局回放$/), "解析错误"]);
  // A count of 1 proves two things: the unsupported game sent no request, and the double tap sent
  // one.
  expect([game.top, game.asked("/game_api/get_playback_info")]).toEqual(["GameRecordDetail", 1]);
});
