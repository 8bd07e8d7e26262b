/*
 * Drives the client's store against a simulated server world: a test starts a game with `play()`,
 * opens a view, taps its texts or node paths, and compares toasts, shown texts and request counts
 * with what the server has booked. Faults planned on a route delay or refuse its answers, which is
 * how double taps and retries are put to the test. A player starts with 20,000 coins and 600
 * diamonds unless `prepare` says otherwise, and the expected purses are worked out from those
 * figures. Client modules such as `Account`, `BuyHandler` and `platform` are imported inside the
 * tests, after `play()` has run.
 */
import { describe, expect, test } from "vitest";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { RewardType } from "client/Scripts/Service/ActReward";
import { MarryState } from "client/Scripts/Service/Enums";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Backpacks, Wardrobes } from "server/economy";
import { stageClassic } from "server/features/classic/testing";
import { Rebate } from "server/features/orders/account";
import { Rooms } from "server/features/party/rooms";
import { keyBoxes, teamBoxes } from "server/features/treasure/boxes";
import { play, type Game } from "testing";

/**
 * Outside the native app this route is asked once before the payment and again after it. A smooth
 * purchase therefore counts 2, and one whose payment fails counts 1.
 */
const ORDER = "/order/create_mi_pay";
/**
 * Spread into a fault plan together with `times`, which limits how many requests are refused.
 */
const short = { refuse: { code: 501, msg: "余额不足" } };

/** The client's purse must be the server's. */
async function expectPurse(game: Game, coin: number, diamond: number): Promise<void> {
  // The client gets half a second to catch up with the server before the two purses are compared.
  await game.advance(500);
  const { Account } = await import("client/Scripts/Store/Account");
  const books = game.world.players.get(game.uid);
  // The server's books are checked first, so a failure here means a wrong booking, and one on the
  // next line means a client that is out of step.
  expect([books.coin, books.diamond]).toEqual([coin, diamond]);
  expect([Account.getCoin(), Account.getDiamond()]).toEqual([coin, diamond]);
}

/**
 * The promise is returned inside an object because an async function would otherwise wait for it.
 * The caller needs it unsettled, to tap through the dialogs that decide the purchase.
 */
async function startPurchase(...goods: [id: number, quantity?: number]) {
  const { BuyHandler } = await import("client/Scripts/Utils/BuyHandler");
  return { isPaid: BuyHandler.tryBuy(...goods) };
}

async function buy(game: Game, id = 1001): Promise<boolean> {
  await game.advance(600);
  return await game.finish((await startPurchase(id)).isPaid);
}

describe("real money", () => {
  test("a double tap buys one pack, and the last rebate counts in what is shown", async () => {
    const game = await play({
      prepare(world, { uid }) {
        world.players.set(uid, { vip_level: 5 });
        // The 18 yuan pack holds 180 diamonds, and a rebate of 0.35 makes that 180 × 1.35 = 243.
        // With `times: 1` this purchase uses the rebate up.
        Object.assign(world.part(Rebate), { rate: 0.35, times: 1 });
      },
    });
    await game.open("Store", { tab: "Diamond" });
    await game.until("当前有充值获得35%返利的活动。剩余1次");
    await game.tap("￥ 18", { times: 2 });
    await game.until("243钻石");
    await game.tap("领取");
    // 600 + 243 = 843, so the second tap has credited nothing.
    await expectPurse(game, 20_000, 843);
    expect(game.asked(ORDER)).toBe(2);
    // With the rebate gone the packs show a bonus of 10% instead: 18 on 180 and 648 on 6480.
    expect(game.texts("Store")).toEqual(expect.arrayContaining(["+18钻石", "+648钻石"]));
    expect(game.shows("firstRecharge")).toBe(false);
  });

  test("after the payment an order is tried three times, 5 s apart, before the player gets the page back", async () => {
    const game = await play();
    // Four refusals cover the order before the payment and all three tries after it. The first
    // refusal leads on to the payment rather than ending the purchase.
    game.faults.plan(ORDER, { ...short, times: 4 });
    const start = Date.now();
    expect([await buy(game), game.asked(ORDER), game.toasts.at(-1)]).toEqual([
      false,
      4,
      "支付成功，商品稍后到账，请勿重复支付",
    ]);
    // Three tries have two gaps of 5 s between them, so between 10 and 15 s have passed, including
    // the 600 ms that `buy` lets go by first.
    expect(Math.floor((Date.now() - start) / 5000)).toBe(2);
    expect([await buy(game, 9999), game.toasts.at(-1)]).toEqual([false, "商品不存在"]);
  });

  test("a payment that the host refuses is told in the host's words and credits nothing", async () => {
    const game = await play({
      host: { requestPayment: async () => [{ errMsg: "requestMidasPayment:fail已取消" }, null] },
    });
    // Only the part after `requestMidasPayment:fail` reaches the toast. The single order is the
    // one made before the payment.
    expect([await buy(game), game.toasts.at(-1), game.asked(ORDER)]).toEqual([false, "已取消", 1]);
  });

  test("without a real name nothing is ordered", async () => {
    const game = await play();
    const { Account } = await import("client/Scripts/Store/Account");
    // The flag is changed on the server, so the client must fetch its user info again before it
    // can know of it.
    game.world.players.get(game.uid).privacy_info.is_verified = false;
    await game.finish(Account.updateUserInfo());
    const { isPaid } = await startPurchase(1001);
    // Closing the alert is what settles the purchase, with false. Waiting for `isPaid` before this
    // tap would hang.
    await game.tap("CertificationAlert/close");
    expect([await game.finish(isPaid), game.asked(ORDER)]).toEqual([false, 0]);
  });

  test("where the device allows no payment, customer service takes over", async () => {
    const cards: unknown[] = [];
    const game = await play({
      host: {
        checkPaymentSupport: async () => [null, { data: { allow_pay: false } }],
        // `void` drops the number that `push` returns, so the host call answers with nothing.
        openCustomerService: (card) => void cards.push(card),
      },
    });
    const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
    Object.defineProperties(platform, { isWeChat: { value: true }, isIOSSystem: { value: true } });
    expect(await buy(game)).toBe(false);
    await game.settle();
    expect(cards).toMatchObject([
      { sendMessageTitle: "我要充值6元钻石", sendMessagePath: "/pay?goods_id=1001" },
    ]);
    // The goods are handed to customer service by a request of their own, and no order is made.
    expect([game.asked("/order/send_goods_link"), game.asked(ORDER)]).toEqual([1, 0]);
  });

  test("in the native app the chooser answers once", async () => {
    // Payment type 1 fails with a message, while the empty string for other types counts as
    // success.
    const game = await play({
      host: { requestPayment: async ({ payType }) => [payType === 1 ? "未安装" : "", null] },
    });
    const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
    Object.defineProperty(platform, "isNative", { value: true });
    // It may come later than `open` waits for it.
    const { AssetsHandler } = await import("client/Scripts/AssetsManager/AssetsHandler");
    // `bind` keeps `this` for the original loader, which is called through a plain variable once
    // the method is replaced.
    const load = AssetsHandler.loadPrefab.bind(AssetsHandler);
    AssetsHandler.loadPrefab = async (...prefab) => {
      await new Promise((resolve) => setTimeout(resolve, 4000));
      return await load(...prefab);
    };
    const answers = [];
    // In the first round the failed 支付宝 already answers false, and the later tap on 微信支付 must not
    // turn that into true. The second round pays, and the third closes the chooser, which gives
    // false without a toast.
    for (const taps of [["支付宝", "微信支付"], ["微信支付"], ["PayAlert/close"]]) {
      const { isPaid } = await startPurchase(1001);
      for (const target of taps) await game.tap(target);
      answers.push(await game.finish(isPaid));
      await game.advance(600);
    }
    expect([answers, game.toasts, game.asked(ORDER)]).toEqual([[false, true, false], ["未安装"], 0]);
  });

  test("a monthly card pays once a day, is renewed from its end, and runs out", async () => {
    const game = await play({ date: "2026-03-01T10:00" });
    await game.open("Store");
    await game.tap("monthlyCard");
    await game.tap("3个月");
    // A month counts as 31 days: 3 × 31 = 93 days, 93 × 500 = 46,500 coins and 93 × 8 = 744
    // diamonds.
    await game.until(/即日起93天，每天可领500金币\+8钻石\s+\(共46500金币\+744钻石\)/);
    await game.tap("normal/action");
    // The day of purchase is day 1, so day 93 from 1 March is 1 June.
    await game.until("有效期至2026-06-01");

    await game.tap("monthlyCard");
    await game.tap("签到领奖", { times: 2 });
    await game.tap("MonthlyCardRewards/receive");
    // Two taps on the check-in still pay a single day: 500 coins and 8 diamonds.
    await expectPurse(game, 20_500, 608);
    expect(game.texts("normal")).toContain("今日已领");
    await game.tap("续费");
    await game.tap("normal/action");
    // Renewal adds 31 days to the old end, 1 June, and not to today, which gives 2 July.
    await game.until("有效期至2026-07-02");

    // Posting to the route directly, under the same uid, shows that the server keeps the daily
    // limit itself and does not lean on the button.
    const other = await game.other(game.uid);
    const checkIn = () => other.post("/order/check_in", { card_type: 1 });
    await expect(checkIn()).rejects.toThrow("今日已领取");
    // The last day still pays at 23:00. Once that day ends the card counts as not held.
    game.world.calendar.setDate("2026-07-02T23:00");
    expect(await checkIn()).toEqual({ coin: 500, diamond: 8 });
    game.world.calendar.endDay();
    await expect(checkIn()).rejects.toThrow("尚未开通月卡");
  });
});

describe("coins and diamonds", () => {
  test("coins are exchanged once however slow the answer, and a refusal keeps the dialog", async () => {
    const game = await play();
    await game.open("Store");
    await game.tap("subTab1");
    await game.tap("50000金币");
    await game.tap("StoreDialog/price");
    await game.settle();
    expect([game.toasts, game.top]).toEqual([["钻石不足"], "StoreDialog"]);
    await game.tap("StoreDialog/close");
    await game.tap("5000金币");
    // The answer is held back for 2 s so that the second tap falls while the first exchange is
    // still under way.
    game.faults.plan("/prop/exchange_coin", { delay: 2000 });
    await game.tap("StoreDialog/price", { times: 2 });
    await game.tap("领取");
    // One exchange costs 100 diamonds for 5,000 coins; a second would have left 400 and 30,000.
    await expectPurse(game, 25_000, 500);
    expect(game.top).toBe("Store");
  });

  test("dress is bought, worn for all to see, and taken off", async () => {
    const game = await play();
    await game.open("Store", { tab: "Dress" });
    // Reads the number before the slash in the heading, and throws if the heading has no such
    // text.
    const owned = () => Number(/已拥有(\d+)\//.exec(game.texts("heading").join())![1]);
    const before = owned();
    await game.tap("小橘猫");
    game.faults.plan("/prop_api/buy_prop", { delay: 1500 });
    await game.tap("DressDialog/price", { times: 2 });
    await game.until(() => game.top === "Store");
    // The cat costs 6,000 coins, taken once despite two taps during the delayed answer.
    await expectPurse(game, 14_000, 600);
    expect(owned()).toBe(before + 1);

    const { VipStore } = await import("client/Scripts/Store/VipStore");
    // The frame is read from the server's record and the countdown through the client's
    // `VipStore`, so both sides are covered.
    const worn = async () => [
      game.world.players.get(game.uid).avatar_box,
      await game.finish(VipStore.getCountdownPrivilege(game.uid)),
    ];
    for (const [inUse, button, expected] of [
      [false, "使用", [3003, 13001]],
      [true, "取消使用", [0, 0]],
    ] as const) {
      for (const id of [3003, 13001]) {
        // An `expire` of -1 stands for dress owned for good; `in_use` decides whether the button
        // puts it on or takes it off.
        await game.open("DressDialog", { id, expire: -1, in_use: inUse });
        await game.tap(button);
        await game.until(() => game.top === "Store");
      }
      expect(await worn()).toEqual(expected);
    }

    await game.open("DressDialog", { id: 11005 });
    expect([game.shows(/VIP7专属/), game.shows("DressDialog/price")]).toEqual([true, false]);
    // The dialog merely hides the price, so the server is asked directly and must refuse the sale
    // too.
    const other = await game.other(game.uid);
    await expect(other.post("/prop_api/buy_prop", { prop_id: 11005 })).rejects.toThrow("暂不出售");
  });

  test("what is owned for good is put on from the shop, and not sold again", async () => {
    const game = await play();
    await game.open("Store", { tab: "Dress" });
    await game.tap("场景");
    await game.tap("星夜");
    expect(game.texts("DressDialog/price").join()).toMatch(/使用/);
  });

  test("what is bought and put on shows in a party room and at the table", async () => {
    const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { diamond: 9000 }) });
    const [frame, entrance, countdown] = [3003, 12005, 13007];
    for (const id of [frame, entrance, countdown]) {
      // The same button serves twice: with `expire` 0 it buys the piece, and with -1 it puts it
      // on.
      for (const expire of [0, -1]) {
        await game.open("DressDialog", { id, expire });
        await game.tap("DressDialog/price");
      }
    }
    // Collects the frame ids of the player's own avatars whose frame is running, so other players
    // and idle frames do not count.
    const ownFrames = (view: string) =>
      game
        .find(view)
        .all<AvatarComp>("AvatarComp")
        .flatMap(({ isSelf, avatarBoxId, running }) => (isSelf && running ? [avatarBoxId] : []));

    await game.open("PartyCreate");
    await game.tap("确定");
    await game.until("EnterEffect");
    expect(ownFrames("Party")).toEqual([frame]);

    game.services.uiManager.backTo("TabRoot");
    // Going back closes the client's views, and the seat in the server's room is given up
    // separately before a table is staged.
    game.world.part(Rooms).leave(game.uid);
    await game.settle();
    stageClassic(game.world, [game.uid], { puppets: true, first: 0 });
    await game.until("skinned");
    expect(ownFrames("Canvas")).toContain(frame);
  });

  test("rings stand pinned, then by currency and price, and are confirmed in their own currency", async () => {
    const game = await play();
    await game.open("Store", { tab: "Ring" });
    // Texts with digits (prices) or 活动 are dropped, which leaves the ring names in the order
    // shown.
    const names = game.texts("rings").filter((text) => !/\d|活动/.test(text));
    expect(names.slice(0, 5)).toEqual(["永恒", "初见", "花语", "海之泪", "相守"]);
    await game.tap("13140");
    await game.until("确定花费13140金币购买花语吗？");
    await game.tap("确认");
    // 20,000 - 13,140 = 6,860 coins, with the diamonds untouched.
    await expectPurse(game, 6860, 600);

    await game.open("RingItemPreview", { ringId: 102 });
    await game.tap("RingItemPreview/price");
    await game.tap("确认");
    // This ring takes 188 diamonds, 600 - 412, and leaves the coins alone.
    await expectPurse(game, 6860, 412);
    const tagged = game.findAll("rings/purchased").map(({ parent }) => game.texts(parent!)[0]);
    expect(tagged).toEqual(["小太阳"]);
    expect(game.world.part(Backpacks).of(game.uid).rings).toMatchObject({ 4: 1, 102: 1 });
  });

  test("a ring is used as the marriage allows", async () => {
    const game = await play();
    const { uid } = game;
    // Each row holds ring id, marriage state, mate and outcome. A string outcome is the toast of a
    // refusal; an object is what `LoverHome` is opened with. In the third row the mate is the
    // player's own uid, which does not count as a couple.
    const cases = [
      [101, MarryState.Proposing, 0, "您正在求婚中，请通过后再试"],
      [101, MarryState.Married, 7, "非单身状态无法使用单身戒"],
      [1, MarryState.Married, uid, "非情侣状态无法使用婚戒"],
      [101, MarryState.Default, 0, { mateUid: uid, stage: LoverStage.ChooseRing }],
    ] as const;
    for (const [ringId, state, mate_uid, outcome] of cases) {
      game.faults.answer("/marry_api/get_nest_info", { marry_info: { state, uid, mate_uid, cur_ring: 0 } });
      await game.open("RingItemPreview", { ringId, operation: "use" });
      await game.tap("去使用");
      await game.settle();
      if (typeof outcome !== "string") expect(game.opened.at(-1)).toMatchObject(["LoverHome", outcome]);
      else {
        expect(game.toasts.at(-1)).toBe(outcome);
        // After a refusal the preview stays open and must be closed before the next case opens it
        // again.
        await game.tap("RingItemPreview/close");
      }
    }
  });

  test("where nothing is sold for money the store opens on the rings", async () => {
    const game = await play();
    const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
    Object.defineProperty(platform, "isPaymentPlatform", { value: false });
    await game.open("Store", { tab: "Resource" });
    expect([game.shows("婚戒"), game.shows("充值")]).toEqual([true, false]);
  });
});

describe("treasure", () => {
  test("too few keys lead to the packs; a draw takes its keys once", async () => {
    const game = await play();
    await game.open("TreasureAlert");
    await game.tap("茶屋宝箱");
    await game.until("4.5%");
    game.faults.plan("/treasure/lottery", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
    await game.tap("draw1/price");
    expect(game.top, "a busy server sells no keys").toBe("TreasurePreview");
    // Both refusals carry code 500, so only the message tells missing keys, which open the
    // exchange, from a busy server.
    game.faults.plan("/treasure/lottery", { refuse: { code: 500, msg: "您的钥匙数量不够" }, times: 1 });
    await game.tap("draw10/price");
    await game.tap("KeyExchangeAlert/close");
    await game.tap("draw10/price");
    await game.tap("pack100/price");
    // 15 keys were left, and the pack adds 100.
    await game.until("我的钥匙：115个");
    expect(game.toasts).toEqual(["服务器繁忙", "您的钥匙数量不够", "钥匙不足", "成功兑换100把钥匙"]);
    await game.tap("KeyExchangeAlert/close");
    game.faults.plan("/treasure/lottery", { delay: 1000 });
    await game.tap("draw10/price", { times: 2 });
    await game.tap("收下");
    // Ten draws cost 60 keys: 115 - 60 = 55. Had the second tap counted, another 60 would have
    // been needed.
    expect(game.texts("addKey")).toEqual(["55"]);
    const { coin, diamond } = game.world.players.get(game.uid);
    expect(coin).toBeGreaterThan(20_000);
    // The prizes decide the purse, so the expected amounts come from the server and the check is
    // that the client agrees.
    await expectPurse(game, coin, diamond);
  });

  test("a team's box takes team coins, and offers no keys when they are short", async () => {
    const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { team_coin: 30 }) });
    await game.open("Store", { tab: "Team" });
    await game.tap("战队补给箱");
    await game.tap("draw1/price");
    await game.tap("收下");
    await game.tap("draw1/price");
    await game.settle();
    // The first draw leaves 10 of 30 team coins, too few for another. The preview stays on top, so
    // no key exchange has opened.
    expect([game.toasts, game.top, game.texts("Store/teamCoin")]).toEqual([
      ["战队币不足"],
      "TreasurePreview",
      ["10"],
    ]);
  });

  test("the shown chances are whole, and enough fragments become the dress", async () => {
    // `toBe` compares exactly, so fractional chances such as 4.5 must add up to 100 without a
    // rounding error.
    for (const { prizes } of [...keyBoxes, ...teamBoxes])
      expect(prizes.reduce((sum, { chance }) => sum + chance, 0)).toBe(100);
    const game = await play();
    const wardrobe = game.world.part(Wardrobes).of(game.uid);
    wardrobe.addFragments(3009, 19, 20);
    expect(wardrobe.withFragments(RewardType.AvatarBox).at(-1)).toMatchObject({
      expire: 0,
      fragment_num: 19,
    });
    // 19 + 2 = 21 fragments: 20 turn into the dress for good, and 1 is kept.
    wardrobe.addFragments(3009, 2, 20);
    expect(wardrobe.withFragments(RewardType.AvatarBox).at(-1)).toMatchObject({
      expire: -1,
      fragment_num: 1,
    });
  });
});

// The last column is the time in ms to wait before opening the store. The refusal holds for one
// request, so the goods must come from a later one, and 6 s are left for that.
test.each([
  ["comes late", { delay: 3500 }, 0],
  ["is refused at first", short, 6000],
])("on a new device whose catalogue %s, the store has its goods", async (_, fault, patience) => {
  const game = await play({
    // The fault is planned in `prepare`, so that it is in place for the client's first request.
    prepare: (_world, { faults }) => faults.plan("/config/get_config", { ...fault, times: 1 }),
  });
  await game.advance(patience);
  await game.open("Store", { tab: "Prop" });
  await game.until("记牌器");
});
