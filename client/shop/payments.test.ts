/*
 * Plays purchases in a simulated game and upsets them between payment and delivery: lost orders or
 * answers, a busy server, late money, a restart. `payWhile` replaces the host's payment page,
 * counts how often it is asked and runs the trouble inside it, so the fault is in place before the
 * order that follows the payment. Many tests then compare three numbers that must agree: payments
 * asked of the host, yuan that orders have taken (`yuanPaid`) and yuan still lying there
 * (`credit`). Long waits after the receipt give a repeated order time to show in them.
 */
import { expect, test } from "vitest";
import { choose } from "client/shop/ActGiftPack/Scripts/testing";
import { enterPass } from "client/activities/BattlePass/Scripts/testing";
import { packs } from "client/activities/Carnival/Scripts/packs";
import { carnivals } from "client/activities/Carnival/testing";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { sleep } from "client/Scripts/Utils/util/time";
import type { PaymentError, PaymentRequest } from "client/Scripts/MiniPlatform/hostTypes";
import { HOST_UNITS_PER_YUAN } from "client/Scripts/Service/Constant";
import { runningTrack } from "server/features/activities/mechanics";
import { Passes } from "server/features/battlePass/passes";
import { stageClassic } from "server/features/classic/testing";
import { packOnSale } from "server/features/giftPacks/shelf";
import { Customers } from "server/features/orders/account";
import type { Loss } from "server/localNetwork";
import { play, type PlayOptions, type TestGame } from "testing";

const ORDER = "/order/create_mi_pay";
/**
 * An error and a result, of which one is null; a failed payment has them the other way round.
 */
const PAID: [null, object] = [null, {}];
const qixi = carnivals.find(({ season }) => season === "qixi")!;

/** A host at which something happens while the player pays. Null: he has paid, and it never says so. */
async function payWhile(happens: ((game: TestGame) => unknown) | null, options: PlayOptions = {}) {
  let payments = 0;
  // Reads `game`, which is assigned only when `play` has resolved, so no payment may begin before
  // that.
  const requestPayment = async ({ buyQuantity = 0 }: PaymentRequest) => {
    payments++;
    // Only the host that never answers adds the credit here, before it hangs: a purchase of 18
    // yuan leaves 18 there although the client hears nothing. With a handler the payment ends once
    // the handler's result has resolved, so one that returns a pending promise keeps the page
    // open.
    if (!happens) tillOf(game).credit += buyQuantity / HOST_UNITS_PER_YUAN;
    await (happens ? happens(game) : new Promise(() => {}));
    return PAID;
  };
  const game: TestGame = await play({ ...options, host: { requestPayment } });
  // A function, since a plain number would stay at the 0 it had when the game started.
  return { game, payments: () => payments };
}

/**
 * `credit` is money that waits to be used, `yuanPaid` what orders have cost so far: a credit of 40
 * is 22 after an order of 18.
 */
const tillOf = ({ world, uid }: TestGame) => world.part(Customers).of(uid);

const busy = (game: TestGame, times: number) =>
  game.faults.plan(ORDER, { refuse: { code: 500, msg: "服务器繁忙" }, times });

/**
 * With "commands" lost the server never acts; with "answers" lost it has acted and the client does
 * not know. The timer brings the line back 14 seconds after the call, so the caller need not do
 * it.
 */
const lose = (what: Loss) => (game: TestGame) => {
  game.device.network.lose(what);
  setTimeout(() => game.device.network.lose(null), 14_000);
};

/**
 * Each runs while the payment page is open. Null stands for the host that takes the money and
 * never returns.
 */
const troubles: Record<string, ((game: TestGame) => unknown) | null> = {
  "the line is away for half a minute": (game) => {
    game.cut();
    setTimeout(() => game.device.network.mend(), 30_000);
  },
  "the server is busy four times": (game) => busy(game, 4),
  "the order is lost": lose("commands"),
  "its answer is lost": lose("answers"),
  "its answer is late": (game) => game.faults.plan(ORDER, { delay: 6000, times: 1 }),
  "it is carried out after the client has looked": (game) =>
    game.faults.plan(ORDER, { delay: 20_000, times: 1 }),
  "the app ends while the player pays": null,
};

test.each(Object.entries(troubles))(
  "%s: what was paid comes once, and the player is told",
  async (_, trouble) => {
    const { game, payments } = await payWhile(trouble);
    game.allowError(/^http\.error/);
    const { diamond } = game.me;
    await game.open("Store", { tab: "Diamond" });
    await game.tap("￥ 18");
    // With a trouble the player leaves the store while the order is still in doubt. Without one
    // the payment page hangs for good, so the test goes on through a restart.
    if (!trouble) await game.reload({ upTo: "first" });
    else game.services.uiManager.backTo("TabRoot");
    // By the store, if it has waited so long, or by a notice.
    await game.until(/^180钻石$|^您购买的18元钻石已到账$/, { within: 120_000 });
    await game.closePopups();
    // Gives a second delivery a minute to arrive, which would make the gain 360 instead of 180.
    await game.advance(60_000);
    expect([game.me.diamond, payments()]).toEqual([diamond + 180, 1]);
    expect(game.services.account.getDiamond()).toBe(diamond + 180);
  },
);

const page = (targetActId: number) => (game: TestGame) => game.open("ActPage", { targetActId });

/** Each has a place of its own that shows whether it has come. */
const offers: [name: string, price: string, yuan: number, reach: (game: TestGame) => unknown, PlayOptions][] =
  [
    ["a monthly card", "normal/action", 30, (game) => game.open("MonthlyCardAlert"), {}],
    ["the first charge pack", "FirstChargePack/buy", 6, (game) => game.open("FirstChargePack"), {}],
    ["a gift pack", "6元", 6, (game) => game.open("ActGiftPackView").then(() => choose(game, "金币")), {}],
    ["levels", "¥6购买", 6, (game) => enterPass(game).then(() => game.tap("购买等级")), { season: "qixi" }],
    ["a festival's pack", "btnBuy", 8, page(qixi.id), { season: "qixi" }],
    ["a sign-in pack", "btnBuy", 6, page(14), { season: "may" }],
  ];

test.each(offers)("%s: a lost answer costs no second price", async (_, price, yuan, reach, options) => {
  const { game, payments } = await payWhile(lose("answers"), options);
  game.allowError(/^http\.error/);
  await reach(game);
  await game.tap(price);
  await game.until(/^开心收下$|^开通成功$|^购买成功$/, { within: 60_000 });
  await game.advance(60_000);
  expect([tillOf(game).yuanPaid, tillOf(game).credit, payments()]).toEqual([yuan, 0, 1]);
  // The first request is carried out and its answer lost; the second fetches the outcome and must
  // not charge again: for the festival's pack `yuanPaid` stays 8, not 16.
  expect(game.asked(ORDER)).toBe(2);
});

test("who taps again pays no second time, also after a restart", async () => {
  const { game, payments } = await payWhile((paying) => busy(paying, 5), { season: "qixi" });
  const { score } = game.world.part(Passes).of(game.uid);
  await enterPass(game);
  await game.tap("购买等级");
  await game.tap("¥6购买");
  // The second tap waits for the first toast, so it meets an order that is paid but not yet
  // delivered.
  await game.until(() => game.toasts.length > 0);
  await game.tap("¥6购买");
  await game.reload();
  await game.advance(30_000);
  // The first toast promises the goods for later, the second is the refusal that the second tap
  // meets. One payment of 6 yuan still brings exactly 100 points.
  expect(game.toasts).toEqual(["支付成功，商品稍后到账，请勿重复支付", "服务器繁忙"]);
  expect(game.world.part(Passes).of(game.uid).score).toBe(score + 100);
  expect([payments(), game.world.part(Customers).of(game.uid).yuanPaid]).toEqual([1, 6]);
});

test.each([
  ["180钻石", "Store", { tab: "Diamond" }, "￥ 18"],
  ["25000金币", "StoreDialog", { coinId: 105, coinNum: 25_000 }, "price/button"],
] as const)("the receipt of %s is shown though a table begins", async (receipt, view, params, price) => {
  const game = await play({ host: { requestPayment: async () => PAID } });
  await game.open(view, params as never);
  // Not settled, so that the table can begin while the purchase is still under way.
  await game.tap(price, { settle: false });
  stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => game.scene === "Game" && game.shows(receipt));
});

test("a host that never says how the payment ended stops no further purchase, and nobody pays twice", async () => {
  // The first tap leaves 18 at the host without a word to the client. The second is paid from it,
  // so the host is asked once and 180 diamonds come, not 360.
  const { game, payments } = await payWhile(null);
  const { diamond } = game.me;
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.advance(30_000);
  await game.tap("￥ 18");
  await game.until("RewardAlert");
  expect([game.me.diamond, tillOf(game).credit, payments()]).toEqual([diamond + 180, 0, 1]);
});

test("a purchase takes no money of one that still waits for its goods", async () => {
  // Only the first payment makes the server busy. For the second the handler yields false and the
  // payment simply succeeds.
  const { game, payments } = await payWhile((paying) => payments() === 1 && busy(paying, 3));
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.until(() => game.toasts.length > 0);
  await game.open("FirstChargePack");
  await game.tap("FirstChargePack/buy");
  await game.advance(30_000);
  // 18 and 6 are both taken, 24 in all, and nothing is left over, so each payment has covered its
  // own goods.
  expect([payments(), tillOf(game).yuanPaid, tillOf(game).credit]).toEqual([2, 24, 0]);
});

test("a payment page that was left by ending the app takes no later payment's money", async () => {
  const { game, payments } = await payWhile((paying) => {
    // The first page never ends and nothing is credited, so the purchase for 6 stays unpaid. If it
    // took its price from the 18 that come later, 12 would remain, too little for the second
    // order.
    if (payments() === 1) return new Promise(() => {});
    return busy(paying, 3);
  });
  const { diamond } = game.me;
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 6");
  await game.reload();
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.until("您购买的18元钻石已到账", { within: 60_000 });
  expect([game.me.diamond, tillOf(game).credit]).toEqual([diamond + 180, 0]);
});

test.each([
  ["money that comes late", false],
  ["money that comes later still", true],
])("%s pays for no payment page that was left meanwhile by ending the app", async (_, isLater) => {
  // Has no `times`, so the refusal holds until `clear`, as if the money had not yet reached the
  // host.
  const late = { refuse: { code: 501, msg: "余额不足" } };
  const { game, payments } = await payWhile((paying) =>
    payments() === 1 ? paying.faults.plan(ORDER, late) : new Promise(() => {}),
  );
  const { diamond } = game.me;
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.until(() => game.toasts.length > 0);
  await game.tap("￥ 6");
  // Must come before the next plan, which it would otherwise remove as well. In the later case one
  // more order is refused, and even then the unpaid page for 6 must not get any of the 18.
  game.faults.clear();
  if (isLater) game.faults.plan(ORDER, { ...late, times: 1 });
  await game.reload();
  await game.until("您购买的18元钻石已到账", { within: 60_000 });
  expect([game.me.diamond, tillOf(game).credit]).toEqual([diamond + 180, 0]);
});

test("money that comes late brings what it has paid for, though something else was bought meanwhile", async () => {
  const late = { refuse: { code: 501, msg: "余额不足" }, times: 5 };
  // The refusals belong to the route and not to one purchase, so the order for the pack can meet
  // them too.
  const { game, payments } = await payWhile((paying) => payments() === 1 && paying.faults.plan(ORDER, late));
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.until(() => game.toasts.length > 0);
  await game.open("FirstChargePack");
  await game.tap("FirstChargePack/buy");
  await game.until("您购买的18元钻石已到账", { within: 60_000 });
  expect([payments(), tillOf(game).yuanPaid, tillOf(game).credit]).toEqual([2, 24, 0]);
});

test("what else is bought between two attempts of an order costs one price, and so does that order", async () => {
  const { game, payments } = await payWhile((paying) => payments() === 1 && busy(paying, 1));
  await game.open("Store", { tab: "Diamond" });
  await game.open("MonthlyCardAlert");
  await game.tap("normal/action", { settle: false });
  // The store was opened before the card, so going back leads to it while the card's purchase is
  // still running.
  await game.tap("MonthlyCardAlert/header/back", { settle: false });
  await game.advance(1000);
  await game.tap("￥ 18", { settle: false });
  await game.until("RewardAlert");
  // Put there only once the reward shows, as bait for a repeated charge: 30 and 18 make 48, and
  // the 100 must stay whole.
  tillOf(game).credit += 100;
  await game.advance(60_000);
  expect([payments(), tillOf(game).yuanPaid, tillOf(game).credit]).toEqual([2, 48, 100]);
  expect(game.toasts).toEqual(["开通成功"]);
});

test("money that lies at the host is taken once, though the answer was lost", async () => {
  const { game, payments } = await payWhile(() => {});
  game.allowError(/^http\.error/);
  const { diamond } = game.me;
  // Enough for two purchases, so a second charge would show as 4 instead of 22. It also covers the
  // price from the start, which is why no payment is expected.
  tillOf(game).credit = 40;
  await game.open("Store", { tab: "Diamond" });
  game.device.network.lose("answers");
  await game.tap("￥ 18");
  await game.advance(16_000);
  game.device.network.lose(null);
  await game.tap("￥ 18");
  await game.until("RewardAlert");
  await game.advance(30_000);
  expect([game.me.diamond, tillOf(game).credit, payments()]).toEqual([diamond + 180, 22, 0]);
});

test.each<[string, (game: TestGame) => unknown]>([
  [
    "the app ends",
    (game) => {
      // The restart needs a working line at once, sooner than the timer in `lose` would bring it
      // back.
      game.device.network.lose(null);
      return game.reload();
    },
  ],
  ["50 diamonds are spent", (game) => (game.me.diamond -= 50)],
])(
  "%s before the answer to a paid order comes: nothing else that lies at the host pays for it",
  async (_, happens) => {
    const { game, payments } = await payWhile((paying) => {
      // Goes beyond the price, so that a second charge of 6 would succeed and leave 4 instead of
      // 10.
      tillOf(paying).credit += 10;
      lose("answers")(paying);
    });
    game.allowError(/^http\.error/);
    const { diamond } = game.me;
    await game.open("Store", { tab: "Diamond" });
    await game.tap("￥ 6");
    // `game.me` is the server's side, so this waits until the order has been carried out, although
    // its answer is lost.
    await game.until(() => game.me.diamond > diamond);
    await happens(game);
    await game.advance(120_000);
    expect([payments(), tillOf(game).yuanPaid, tillOf(game).credit]).toEqual([1, 6, 10]);
  },
);

test.each(["before", "after"])(
  "a look at the goods that fails %s a lost order costs nothing that was paid",
  async (when) => {
    // Without `times` the failure lasts until `clear`. As the callback of a timer it gets no
    // argument and so takes that form.
    const fail = (times?: number) =>
      game.faults.plan("/order/get_state", { refuse: { code: 500, msg: "服务器繁忙" }, times });
    const { game, payments } = await payWhile(async (paying) => {
      await sleep(1000);
      lose("commands")(paying);
      if (when === "before") return;
      // The line comes back after 14 seconds as well, so looks at the goods fail just when they
      // could get through, until the faults are cleared at 24.
      setTimeout(fail, 14_000);
      setTimeout(() => paying.faults.clear(), 24_000);
    });
    game.allowError(/^http\.error/);
    await game.open("MonthlyCardAlert");
    if (when === "before") fail(1);
    await game.tap("normal/action");
    await game.advance(120_000);
    expect([payments(), tillOf(game).yuanPaid, tillOf(game).credit]).toEqual([1, 30, 0]);
  },
);

test.each([
  ["￥ 18", "diamond", (game: TestGame) => game.open("Store", { tab: "Diamond" })],
  ["normal/action", "coin", (game: TestGame) => game.open("MonthlyCardAlert")],
] as const)(
  "%s: a reward that comes while the order is lost has bought nothing",
  async (price, won, reach) => {
    const { game } = await payWhile(() => {});
    game.allowError(/^http\.error/);
    await reach(game);
    tillOf(game).credit = 100;
    // Set before the tap and not during a payment, because the credit of 100 already covers either
    // price.
    lose("commands")(game);
    await game.tap(price);
    // A balance that rises must not pass for the purchase: the 20 are shown as a reward, and the
    // order ends with a notice that its result is still open.
    game.me[won] += 20;
    await game.advance(30_000);
    expect(game.texts("ActRewardPreviewer")).toContain("x20");
    expect(game.toasts.at(-1)).toBe("网络不稳定，请稍后查看结果");
  },
);

test("an order of an older form that lies on the device is over", async () => {
  const game = await play({
    prepare(world, { uid, device }) {
      // Would cover the stored order if the client still took it up, in which case the count of
      // requests below would not be 0.
      world.part(Customers).of(uid).credit = 18;
      const order = { id: "a", uid, goodsId: 1002, name: "18元钻石", since: Date.now(), payment: "done" };
      device.storage.set(StorageType.PaidOrders, JSON.stringify([order]));
    },
  });
  await game.advance(60_000);
  expect(game.asked(ORDER)).toBe(0);
});

test("what the host calls failed is over, and money that comes all the same pays the next purchase", async () => {
  const requestPayment = async (): Promise<[PaymentError, null]> => {
    setTimeout(() => (tillOf(game).credit += 18), 5000);
    return [{ errMsg: "requestMidasPayment:fail 网络异常" }, null];
  };
  const game: TestGame = await play({ host: { requestPayment } });
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  // The money arrives after five seconds and must then lie untouched for the rest of these ten
  // minutes.
  await game.advance(600_000);
  expect(tillOf(game).credit).toBe(18);
  await game.tap("￥ 18");
  await game.until("RewardAlert");
  expect(tillOf(game).credit).toBe(0);
});

test("on a slow line the spinner turns from the tap to the receipt", async () => {
  const { game } = await payWhile(() => {}, { latency: 600 });
  await game.open("ActGiftPackView");
  await choose(game, "金币");
  await game.tap("6元", { settle: false });
  // The first 600 ms go unchecked. After that the loop looks every 200 ms until the receipt shows,
  // and a gap in the spinner fails at once.
  await game.advance(600);
  for (; !game.shows("ActGiftPackPreview"); await game.advance(200))
    expect(game.shows("LoadingImage")).toBe(true);
});

test("in the native app nobody pays again for a pack that is on its way, and it shows once it has come", async () => {
  let payments = 0;
  const requestPayment = async () => {
    payments++;
    // Both timers change the server's state directly, 50 seconds after the payment. The second tap
    // comes at about 45 seconds, before the goods, and the last look at about 57.
    setTimeout(() => (runningTrack(game, packs.qixi.goodsId)!.isUnlocked = true), 50_000);
    setTimeout(() => (game.me.diamond += 60), 50_000);
    return PAID;
  };
  const game: TestGame = await play({ season: "qixi", host: { isNative: true, requestPayment } });
  await page(qixi.id)(game);
  await game.tap("btnBuy");
  await game.tap("支付宝");
  await game.advance(45_000);
  await game.tap("btnBuy");
  // The page is still on top, so the second tap brought only a notice and did not lead to another
  // payment.
  expect([game.top, game.toasts]).toEqual(["ActPage", ["购买成功", "支付成功，商品即将到账"]]);
  await game.advance(12_000);
  expect([game.shows("btnBuy"), payments]).toEqual([false, 1]);
  expect(game.services.account.getDiamond()).toBe(game.me.diamond);
});

test("in the native app the pass shows levels that are credited long after the payment", async () => {
  const requestPayment = async () => {
    setTimeout(() => game.world.part(Passes).of(game.uid).addPoints(100), 12_000);
    return PAID;
  };
  const game: TestGame = await play({ season: "qixi", host: { isNative: true, requestPayment } });
  await enterPass(game);
  await game.tap("购买等级");
  await game.tap("¥6购买");
  await game.tap("支付宝");
  await game.until("Lv.1", { within: 20_000 });
});

test("another pack that is bought while an order is lost does not pass for the one that was paid", async () => {
  const { game } = await payWhile((paying) => {
    lose("commands")(paying);
    // Pack 2 goes down by one while the order for pack 1 is lost. A client that took this for its
    // own purchase would drop the order, leaving pack 1 unsold and the credit unspent.
    packOnSale(paying.world, paying.uid, 2)!.remain_count--;
  });
  game.allowError(/^http\.error/);
  await game.open("ActGiftPackView");
  await choose(game, "金币");
  await game.tap("6元");
  await game.advance(60_000);
  expect([packOnSale(game.world, game.uid, 1)!.remain_count, tillOf(game).credit]).toEqual([0, 0]);
});

test("a choice whose answer was lost is shown before it is paid", async () => {
  const { game, payments } = await payWhile(() => {});
  game.allowError(/^http\.error/);
  await game.open("ActGiftPackView");
  await choose(game, "金币");
  // The server hears of the new choice, but its answer stays away for 20 seconds.
  game.device.network.holdAnswers(20_000);
  await game.tap("slot/change");
  await game.tap("玫瑰礼物卡", { in: "options" });
  await game.tap("确认选择");
  await game.until(() => game.top === "ActGiftPackView", { within: 40_000 });
  // If the old choice still shows, a tap on the price must not start a payment, which the count of
  // 0 below verifies.
  if (game.texts("slots").includes("金币")) await game.tap("6元");
  expect([payments(), game.texts("slots").includes("玫瑰礼物卡")]).toEqual([0, true]);
  await game.advance(600);
  await game.tap("6元");
  await game.until("开心收下");
  expect([payments(), game.texts("ActGiftPackPreview/rewards")]).toEqual([
    1,
    ["x60", "钻石", "x15", "玫瑰礼物卡"],
  ]);
});

test("a pack brings what its receipt says, though another choice is tapped while the server takes the order", async () => {
  const { game } = await payWhile(() => {});
  await game.open("ActGiftPackView");
  await choose(game, "金币");
  const { coin } = game.me;
  // Four seconds leave time for the new choice to reach the server before the order is carried
  // out. The receipt must then name the gift cards, and the unchanged coins prove that the old
  // choice was not delivered.
  game.faults.plan(ORDER, { delay: 4000, times: 1 });
  await game.tap("6元", { settle: false });
  await game.tap("slot/change", { settle: false });
  await game.advance(800);
  await game.tap("玫瑰礼物卡", { in: "options", settle: false });
  await game.tap("确认选择", { settle: false });
  await game.until("开心收下");
  expect([game.texts("ActGiftPackPreview/rewards"), game.me.coin - coin]).toEqual([
    ["x60", "钻石", "x15", "玫瑰礼物卡"],
    0,
  ]);
});
