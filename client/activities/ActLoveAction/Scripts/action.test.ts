/*
 * Plays the leaf action from end to end against the game's server code. The first test follows one
 * leaf from the choice of a word to the reward and the tasks, the second checks the daily limits
 * and their reset, and the third loses the server's answer on the way. A second player or the bots
 * supply the answers that a leaf needs.
 */
import { expect, test } from "vitest";
import { BOTS } from "server/bots";
import { winGames } from "server/features/activities/testing";
import { BLESS_WORDS, Leaves } from "server/features/blessWords/leaves";
import { play } from "testing";

test("a leaf is passed once a tap, is answered, pays, and a game with its finder finishes a task", async () => {
  const game = await play({ season: "qixi" });
  // The delay keeps the first call open while the double tap below lands, so a second call would
  // show as a count of 1 instead of 2.
  game.faults.plan("/act_api/act_77_start_match", { delay: 200, times: 1 });
  await game.open("ActPage", { targetActId: 26 });
  await game.tap("传递祝福");
  await game.tap("传递");
  await game.tap("select");
  // A drag across an option must scroll and not choose, so the prompt is still there afterwards.
  await game.drag(BLESS_WORDS[1]!, { by: { y: 40 }, ms: 1000 });
  expect([game.toasts, game.shows("请选择你的祝福……")]).toEqual([["请选择祝福词"], true]);
  await game.tap(BLESS_WORDS[2]!);
  await game.tap("传递", { times: 2 });
  await game.until("今日还可传递2次");

  const stranger = await game.other(10_000_002);
  // The stranger passes a leaf after the player did, and so becomes the one who answers it.
  await stranger.post("/act_api/act_77_start_match", { word: BLESS_WORDS[0]! });
  await game.tap("前往查看草叶");
  expect(game.texts("leaf")).toEqual(expect.arrayContaining(["星河滚烫你是人间理想", BLESS_WORDS[0]]));
  const { coin } = game.me;
  await game.tap("leaf/claim");
  await game.tap("开心收下");
  await game.tap("leaf/claim");
  await game.tap("加好友");
  // The coins are compared across both taps on the claim button, so 200 also shows that the second
  // tap paid nothing. The slice drops the toast about the missing word, checked above.
  expect([game.me.coin - coin, ...game.toasts.slice(1)]).toEqual([200, "您已领取奖励", "好友申请已发送"]);

  winGames(game.world, game.uid, 1, [10_000_002]);
  for (const sheet of ["Records", "Transfer"]) await game.tap(`ActLoveActionBless${sheet}/close`);
  // Rows count from 0 here: the third task is finished by the game won with the stranger and pays,
  // while the second is still open and leads to its jump_url.
  await game.tap("action3/task/state", { nth: 2 });
  await game.tap("开心收下");
  await game.tap("action3/task/state", { nth: 1 });
  expect(game.top).toBe("VEzevMatch");
});

test("bots answer the leaves that nobody does; leaves and blessings' rewards stop at three a day", async () => {
  const game = await play({ season: "qixi" });
  const leaves = game.world.part(Leaves);
  const pass = () => leaves.pass(game.uid, BLESS_WORDS[0]!);
  for (let leaf = 0; leaf < 3; leaf++) pass();
  // Three passes used up the day, so the fourth is refused.
  expect(pass).toThrow("今日传递次数已用完");
  const { Api } = await import("client/Scripts/Service/Api");
  // Thirty blessings, ten for each of three nests, and yet the counter below stops at 3/3.
  for (let round = 0; round < 10; round++)
    for (const nest of [0, 6, 15]) await game.finish(Api.blessMarriage({ target_uid: BOTS[nest]! }));
  // Gives the bots time to answer the three leaves; the anchor then opens the list of leaves
  // directly.
  await game.advance(3000);
  await game.open("ActPage", { targetActId: 26, anchor: "匹配成功" });
  await game.until("心有灵犀");
  expect([game.findAll("leaf/claim").length, game.shows("今日已获得奖励：3/3")]).toEqual([3, true]);
  // A new day must reach the open page without a reload, and leaves can be passed again.
  game.world.calendar.endDay();
  await game.tap("ActLoveActionBlessRecords/close");
  await game.until("今日已获得奖励：0/3");
  expect(pass).not.toThrow();
});

test("a leaf whose answer was lost is told to be on its way", async () => {
  const game = await play({ season: "qixi" });
  game.expectError(/^http\.error/);
  await game.open("ActPage", { targetActId: 26 });
  await game.tap("传递祝福");
  await game.tap("select");
  await game.tap(BLESS_WORDS[0]!);
  game.device.network.lose("answers");
  // Not settled, because the network has to come back while the tap is still being handled. The
  // check of the server's count can then get through and find 2 leaves where there were 3.
  await game.tap("传递", { settle: false });
  await game.advance(100);
  game.device.network.lose(null);
  await game.until("传递成功");
  expect(game.shows("今日还可传递2次")).toBe(true);
});
