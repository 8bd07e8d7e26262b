/*
 * Plays the reward popup through its ways out: multiplying for diamonds, and receiving with a
 * flight of the gain into the counters. Server answers are planned per route, and the checks look
 * at toasts, the views on show, the number of requests and the purse. Two tests stop in the middle
 * of the flight, since what is visible then differs from the end.
 */
import { expect, test, vi } from "vitest";
import { CoinMultipleType, PRIZE_TYPE } from "client/Scripts/Service/Constant";
import { play } from "testing";

const MULTIPLY = "/user/multiply_power_receive";
const checkIn = { count: 50, multipleType: CoinMultipleType.CHECK_IN };

const withDiamonds = (diamond: number) =>
  play({ prepare: (world, { uid }) => world.players.set(uid, { diamond }) });

test("ten times the coins cost diamonds; without them the way leads to the shop", async () => {
  // One diamond short: the next test is granted the same choice with 20. The request count of 0
  // shows that the shortage is found before the server is asked.
  const game = await withDiamonds(19);
  await game.open("RewardAlert", checkIn);
  await game.tap("10倍领取");
  expect([game.toasts[0], game.opened.at(-1)![0], game.asked(MULTIPLY)]).toEqual(["钻石不足", "Store", 0]);
});

test("refused, the popup stays for another choice; granted, it counts once and the purse follows", async () => {
  const game = await withDiamonds(20);
  const { Account } = await import("client/Scripts/Store/Account");
  await game.open("RewardAlert", checkIn);
  game.faults.plan(MULTIPLY, { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  await game.tap("10倍领取");
  expect([game.toasts, game.shows("50金币")]).toEqual([["稍后再试"], true]);

  game.faults.answer(MULTIPLY, {});
  // Changes the coins on the server's side; `Account` can show 900 only after fetching the balance
  // again.
  game.me.coin = 900;
  await game.tap("10倍领取", { times: 2 });
  await game.until(() => !game.shows("RewardAlert"));
  // One refused request and one granted; the second of the two quick taps adds none.
  expect([game.asked(MULTIPLY), Account.getCoin()]).toEqual([2, 900]);
});

test("the popup's own counters stay until the gain has flown into them", async () => {
  const game = await play();
  const onClose = vi.fn();
  await game.open("RewardAlert", { type: PRIZE_TYPE.DIAMOND, count: 3, isShowCurrency: true, onClose });
  await game.tap("RewardAlert/receive");
  // The dialog is hidden at once while the counters stay as the target of the flight, and
  // `onClose` has to wait for its end.
  expect([game.shows("RewardAlert/dialog"), game.shows("RewardAlert/purse")]).toEqual([false, true]);
  expect(onClose).not.toHaveBeenCalled();
  await game.advance(1500);
  expect([game.shows("RewardAlert"), onClose.mock.calls.length]).toEqual([false, 1]);
});

test("a reward that comes while the last one still flies is shown, and both go", async () => {
  const game = await play();
  const reward = { type: PRIZE_TYPE.DIAMOND, count: 3, isShowCurrency: true };
  await game.open("RewardAlert", reward);
  // Without settling, the test goes on while the gain is still flying.
  await game.tap("RewardAlert/receive", { settle: false });
  await game.until(() => game.top === "TabRoot");
  await game.open("RewardAlert", reward);
  await game.advance(1500);
  // The first popup's dialog must not come back beside the new one.
  expect(game.findAll("RewardAlert/dialog")).toHaveLength(1);
  await game.tap("RewardAlert/receive");
  await game.advance(1500);
  expect([game.top, game.shows("RewardAlert")]).toEqual(["TabRoot", false]);
});

// Opened without parameters, the popup reads as zero coins. The ornament belongs to coins here and
// is missing for keys.
test.each([
  [undefined, "0金币", true],
  [{ type: PRIZE_TYPE.KEY, count: 2 }, "钥匙 x2", false],
])("%o reads %s", async (params, text, isMoney) => {
  const game = await play();
  await game.open("RewardAlert", params);
  expect([game.texts("dialog/count"), game.shows("dialog/ornament")]).toEqual([[text], isMoney]);
});
