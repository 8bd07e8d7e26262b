import { expect, test } from "vitest";
import { choose } from "client/shop/ActGiftPack/Scripts/testing";
import { enterPass } from "client/activities/BattlePass/Scripts/testing";
import { carnivals, reachRowTwo } from "client/activities/Carnival/testing";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { BattlePassStage } from "client/Scripts/BundleScripts/BattlePass/record";
import type { PaymentError } from "client/Scripts/MiniPlatform/hostTypes";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { balance, goods } from "server/economy";
import { Programme } from "server/features/activities/programme";
import { Passes } from "server/features/battlePass/passes";
import { stageClassic } from "server/features/classic/testing";
import { Customers } from "server/features/orders/account";
import { play, type PlayOptions, type TestGame } from "testing";

const ORDER = "/order/create_mi_pay";
const PAID: [null, object] = [null, {}];
const qixi = carnivals.find(({ season }) => season === "qixi")!;

/** A host at which something happens while the player pays. Null: the app ends in the payment's sheet. */
async function payWhile(happens: ((game: TestGame) => unknown) | null, options: PlayOptions = {}) {
  let payments = 0;
  const requestPayment = async () => {
    payments++;
    await (happens ? happens(game) : new Promise(() => {}));
    return PAID;
  };
  const game: TestGame = await play({ ...options, host: { requestPayment } });
  return { game, payments: () => payments };
}

const busy = (game: TestGame, times: number) =>
  game.faults.plan(ORDER, { refuse: { code: 500, msg: "服务器繁忙" }, times });

const troubles: Record<string, ((game: TestGame) => unknown) | null> = {
  "the line is away for half a minute": (game) => {
    game.cut();
    setTimeout(() => game.device.network.mend(), 30_000);
  },
  "the server is busy four times": (game) => busy(game, 4),
  "the server's answers are lost": (game) => game.faults.plan(ORDER, { delay: 6000, times: 3 }),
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
    if (!trouble) await game.reload({ upTo: "first" });
    else game.services.uiManager.backTo("TabRoot");
    // By the store, if it has waited so long, or by a notice.
    await game.until(/^180钻石$|^您购买的18元钻石已到账$/, { within: 120_000 });
    await game.closePopups();
    await game.advance(60_000);
    expect([game.me.diamond, payments()]).toEqual([diamond + 180, 1]);
    expect(game.services.account.getDiamond()).toBe(diamond + 180);
  },
);

test("who taps again pays no second time, also after a restart", async () => {
  const { game, payments } = await payWhile((paying) => busy(paying, 5), { season: "qixi" });
  const { score } = game.world.part(Passes).of(game.uid);
  await enterPass(game);
  await game.tap("购买等级");
  await game.tap("¥6购买");
  await game.until(() => game.toasts.length > 0);
  await game.tap("¥6购买");
  await game.reload();
  await game.advance(30_000);
  expect(game.toasts).toEqual([
    "支付成功，商品稍后到账，请勿重复支付",
    "支付成功，商品稍后到账，请勿重复支付",
  ]);
  expect(game.world.part(Passes).of(game.uid).score).toBe(score + 100);
  expect([payments(), game.world.part(Customers).of(game.uid).yuanPaid]).toEqual([1, 6]);
});

test.each([
  ["180钻石", "Store", { tab: "Diamond" }, "￥ 18"],
  ["25000金币", "StoreDialog", { coinId: 105, coinNum: 25_000 }, "price/button"],
] as const)("the receipt of %s is shown though a table begins", async (receipt, view, params, price) => {
  const game = await play({ host: { requestPayment: async () => PAID } });
  await game.open(view, params as never);
  await game.tap(price, { settle: false });
  stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => game.scene === "Game" && game.shows(receipt));
});

test("a host that never says how the payment ended stops no further purchase, and nobody pays twice", async () => {
  const { game, payments } = await payWhile(null);
  const { diamond } = game.me;
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.advance(30_000);
  await game.tap("￥ 18");
  await game.until("您购买的18元钻石已到账");
  await game.closePopups();
  game.services.platform.requestPayment = async () => PAID;
  await game.tap("￥ 18");
  await game.until("180钻石");
  expect([game.me.diamond, payments()]).toEqual([diamond + 360, 1]);
});

test("a purchase takes no money of one that still waits for its goods", async () => {
  const { game, payments } = await payWhile((paying) => {
    paying.world.part(Customers).of(paying.uid).credit += 18;
    busy(paying, 1);
  });
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.open("FirstChargePack");
  await game.tap("FirstChargePack/buy");
  await game.advance(30_000);
  expect([payments(), game.world.part(Customers).of(game.uid).yuanPaid]).toEqual([2, 24]);
});

test("money that lies at the host is taken once, though the answer was lost", async () => {
  const { game, payments } = await payWhile(() => {});
  game.allowError(/^http\.error/);
  const [customer, { diamond }] = [game.world.part(Customers).of(game.uid), game.me];
  customer.credit = 40;
  await game.open("Store", { tab: "Diamond" });
  game.device.network.lose("answers");
  await game.tap("￥ 18");
  await game.advance(16_000);
  game.device.network.lose(null);
  await game.tap("￥ 18");
  await game.until("您购买的18元钻石已到账");
  await game.advance(30_000);
  expect([game.me.diamond, customer.credit, payments()]).toEqual([diamond + 180, 22, 0]);
});

test("a payment that the host calls failed brings its goods when the money comes all the same", async () => {
  const requestPayment = async (): Promise<[PaymentError, null]> => {
    setTimeout(() => (game.world.part(Customers).of(game.uid).credit += 18), 45_000);
    return [{ errMsg: "requestMidasPayment:fail 网络异常" }, null];
  };
  const game: TestGame = await play({ host: { requestPayment } });
  const { diamond } = game.me;
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  await game.until("您购买的18元钻石已到账", { within: 120_000 });
  expect(game.me.diamond).toBe(diamond + 180);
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

test("a payment that was given up takes no money of the next one", async () => {
  const { game } = await payWhile(null);
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 18");
  game.faults.plan(ORDER, { refuse: { code: 501, msg: "余额不足" } });
  await game.reload();
  game.services.platform.requestPayment = async () => PAID;
  await game.open("Store", { tab: "Diamond" });
  await game.tap("￥ 6", { settle: false });
  game.faults.clear();
  const { diamond } = game.me;
  await game.advance(120_000);
  expect(game.me.diamond).toBe(diamond + 60);
});

test("an order whose goods have come by another way is not sent for ever", async () => {
  const { game, payments } = await payWhile(() => {}, { season: "qixi" });
  const hasOrders = () => game.device.storage.has(StorageType.PaidOrders);
  await enterPass(game);
  await game.tap("解锁高级奖励");
  game.faults.plan(ORDER, { drop: true, times: 1 });
  await game.tap("unlock_gift_frame_left/btn_small", { settle: false });
  await game.until(hasOrders);
  game.world.part(Passes).of(game.uid).unlock(BattlePassStage.Special);
  await game.until(() => !hasOrders(), { within: 60_000 });
  expect(payments()).toBe(0);
});

interface Boundary extends PlayOptions {
  /** Opens the page, with something in reach that only the pack brings. */
  reach(game: TestGame): Promise<unknown>;
  price: string;
  /** Ends what the pack belongs to. */
  end(game: TestGame): unknown;
  brings: ActReward;
}

const boundaries: Record<string, Boundary> = {
  "a pass, over the month's end": {
    season: "qixi",
    date: "2026-03-31T23:50",
    async reach(game) {
      game.world.part(Passes).of(game.uid).addPoints(350);
      await enterPass(game);
      await game.tap("解锁高级奖励");
    },
    price: "¥30购买",
    end: ({ world }) => world.calendar.endDay(),
    brings: goods.diamonds(20),
  },
  "a week's pack, over Monday's midnight": {
    reach: (game) => game.open("ActGiftPackView").then(() => choose(game, "玫瑰礼物卡")),
    price: "6元",
    end: ({ world }) => world.calendar.endWeek(),
    brings: goods.giftCard(2001, 15),
  },
  "a festival's pack, over its end": {
    season: "qixi",
    async reach(game) {
      reachRowTwo(qixi, game);
      await game.open("ActPage", { targetActId: qixi.id });
    },
    price: "btnBuy",
    end: ({ world }) => {
      while (world.part(Programme).isRunning) world.calendar.endDay();
    },
    brings: goods.diamonds(30),
  },
};

test.each(Object.entries(boundaries))(
  "%s: what was on sale when the payment began is delivered",
  async (_, { reach, price, end, brings, ...options }) => {
    const { game } = await payWhile(end, options);
    await reach(game);
    const owned = () => balance(game.world, game.uid, brings.type!, brings.id);
    const before = owned();
    await game.tap(price);
    await game.advance(3000);
    expect(owned() - before).toBe(brings.num);
  },
);

test("a choice whose answer was lost is shown before it is paid", async () => {
  const { game, payments } = await payWhile(() => {});
  game.allowError(/^http\.error/);
  await game.open("ActGiftPackView");
  await choose(game, "金币");
  game.device.network.holdAnswers(20_000);
  await game.tap("slot/change");
  await game.tap("玫瑰礼物卡", { in: "options" });
  await game.tap("确认选择");
  await game.advance(21_000);
  game.services.uiManager.close("ActGiftPackRewardOptions");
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
  game.faults.plan(ORDER, { delay: 4000, times: 1 });
  await game.tap("6元", { settle: false });
  await game.tap("slot/change", { settle: false });
  await game.advance(800);
  await game.tap("玫瑰礼物卡", { in: "options", settle: false });
  await game.tap("确认选择", { settle: false });
  await game.until("开心收下");
  expect([game.texts("ActGiftPackPreview/rewards"), game.me.coin - coin]).toEqual([
    ["x60", "钻石", "x1500", "金币"],
    1500,
  ]);
});
