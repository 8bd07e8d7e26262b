/*
 * Plays the chip activity through its screens against a simulated server and compares what the
 * player sees with what the server holds. The tests cover how cats come and go, how nine of them
 * become a draw, and what happens when an answer is lost. Several steps tap twice or delay an
 * answer to prove that a request takes effect once.
 */
import { expect, test } from "vitest";
import { BOTS } from "server/bots";
import { PrivateChats } from "server/features/chat/privateChats";
import { holdChips } from "server/features/chips/testing";
import { Referrals } from "server/features/referrals/referrals";
import { LOOKED_AGAIN_MS, play } from "testing";

/**
 * An empty list gives 0.
 */
const total = (chips: { count: number }[]) => chips.reduce((sum, { count }) => sum + count, 0);

test("chips come from tasks, invitations and friends, and go to friends, each once", async () => {
  const game = await play({ season: "may" });
  // The late answer leaves time for the second of the two taps below to arrive while the first
  // gift is still being sent.
  game.faults.plan("/act_api/give_chip", { delay: 200, times: 1 });
  const { chips } = holdChips(game.world, game.uid, [1]);
  await game.open("ActPage", { targetActId: 18 });
  await game.tap("chip1");
  await game.tap("赠送给好友");
  await game.tap("user/action", { times: 2 });
  await game.settle();
  // One toast and a total of 0 show that the second tap gave nothing more.
  expect([game.top, game.toasts, total(chips)]).toEqual(["ActPage", ["赠送成功"], 0]);
  expect(game.find("chip1/lock").live).toBe(true);

  await game.tap("task/state", { in: "ActCollectChip" });
  await game.until("开心收下");
  // The total was 0 before the task, so the chip with a count is the one the task gave, and its
  // name must be shown.
  expect(game.texts("ActRewardPreviewer")).toEqual(
    expect.arrayContaining(["成功触发", chips.find(({ count }) => count)!.name]),
  );
  await game.closePopups();

  const friend = BOTS[2]!;
  const me = await game.other(10_000_002);
  const theirs = holdChips(game.world, 10_000_002, []);
  await me.post("/act_api/ask_for_chip", { act_id: 18, chip_id: 5, target_uid: friend });
  // Gives the bot time to answer the request with a chat message, whose mid the next steps need.
  await game.advance(3500);
  const { mid } = game.world.part(PrivateChats).between(friend, 10_000_002).at(-1)!;
  const { ApiAct } = await import("client/Scripts/Service/ApiAct");
  // The message went to the other player, so for this one the first entry of the result must not
  // be null.
  expect((await game.finish(ApiAct.receiveChip(18, 5, friend, mid)))[0]).not.toBeNull();
  // Asks for chip 9 with the message that carries chip 5; the check below expects chip 5, once.
  await me.post("/act_api/receive_chip", { act_id: 18, chip_id: 9, give_chip_uid: friend, mid });
  expect(theirs.chips.filter(({ count }) => count)).toMatchObject([{ id: 5, count: 1 }]);

  game.world.part(Referrals).bring(game.uid, 30_000_002);
  await game.open("Notice");
  await game.tap("领取奖励 >", { times: 2 });
  await game.until("开心收下");
  // The count stood at 0 after the gift, so 3 is what has come in since, with two taps on the
  // claim.
  expect([game.shows("奖励已领取 >"), game.shows("成功触发"), total(chips)]).toEqual([true, false, 3]);
});

test("nine chips make a chance, and a draw is announced, also for a prize that is not on the wheel", async () => {
  const game = await play({ season: "may" });
  await game.open("ActPage", { targetActId: 18 });
  await game.tap("九命合体");
  await game.tap("lottery/draw");
  // With no full set and no chance, each button answers with its own toast.
  expect(game.toasts).toEqual(["集齐九只招财猫才能合体", "没有本命招财猫,请通过九命合体获得"]);

  // Two of each cat allow two combinations: this one is made directly on the server and the next
  // by tapping, which makes the 2 chances expected below.
  holdChips(game.world, game.uid, Array(9).fill(2)).combine();
  await game.tap("九命合体");
  await game.tap("开心收下");
  expect(game.shows("本命招财猫: 2")).toBe(true);
  // Scrolls the wheel out of sight, so that the test can tell whether the draw brings it back.
  game.find("ActCollectChip/scroll").get(game.engine.ScrollView)!.scrollTo({ y: 1650 });
  // The wheel counts as seen when its y lies above the height of the dock.
  const isInSight = () => game.find("wheel").worldBox.y > game.find("dock").worldBox.height;
  const wasInSight = isInSight();
  await game.tap("lottery/draw", { times: 2, settle: false });
  await game.advance(12_000);
  expect([wasInSight, isInSight()]).toEqual([false, true]);
  await game.tap("开心收下");
  // Two taps make one request, and one prize is marked as won.
  expect([game.asked("/act_api/do_lottery"), game.findAll("已获得").length]).toEqual([1, 1]);

  // Replaces the server's answer with a fixed prize; the previewer must open for it too.
  game.faults.answer("/act_api/do_lottery", { reward_info: { type: 3, id: 1203, num: 1 } });
  await game.tap("lottery/draw");
  expect(game.top).toBe("ActRewardPreviewer");
});

test("a cat whose answer was lost is given once, and one that comes meanwhile counts", async () => {
  const game = await play({ season: "may" });
  game.expectError(/^http\.error/);
  const { chips } = holdChips(game.world, game.uid, [1]);
  await game.open("ActPage", { targetActId: 18 });
  await game.tap("chip1");
  // Raises the count on the server only, so x2 can appear only if the open popup asks again.
  chips[0]!.count++;
  await game.until("x2", { in: "ActChipAskOrGive", within: LOOKED_AGAIN_MS });
  await game.tap("赠送给好友");
  // Only the answers are lost, so the server still carries out the gift while the client does not
  // learn of it.
  game.device.network.lose("answers");
  await game.tap("user/action", { settle: false });
  await game.advance(100);
  game.device.network.lose(null);
  await game.until(() => game.top === "ActPage");
  // Two cats less one gift leave 1; a second gift from a repeated request would leave 0.
  expect([game.toasts.at(-1), chips[0]!.count, game.texts("chip1")]).toEqual(["赠送成功", 1, ["瑞祥", "x1"]]);
});
