/*
 * Takes the ways of spending in the game through a refusal, a slow answer and one that comes too
 * late, and checks that the price is taken once and that the client's purse ends equal to the
 * server's. `roads` is the table behind this: `reach` leads to the paying screen, `taps` pay
 * there, and `route` names the request on which faults are planned and calls are counted. The
 * purse is noted only after `reach`, since getting there can itself cost something. A new entry in
 * the table is picked up by the tests without further code.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type { Path } from "client/Scripts/Service/RouteTable";
import { SEEDED_COUPLE } from "server/features/couples/nests";
import { CardTables } from "server/features/freeRewards/cardRoutes";
import { coins } from "server/features/freeRewards/money";
import { play, type TestGame } from "testing";

interface Road {
  route: Path;
  /**
   * Set where the road needs a particular player, such as one without a clan or one of a married
   * couple.
   */
  uid?: number;
  /** Leads to the screen on which the player pays. */
  reach(game: TestGame): Promise<unknown>;
  /** The taps that pay. */
  taps: string[];
}

const [FRIEND, CLANLESS, HOME_CLAN] = [40_000_005, 10_000_004, 1002];
const RICH = { coin: 500_000, diamond: 5000, vip_level: 6, period_diam: 16_000, update_profile: true };
/**
 * Must stay well above the 600 ms between two attempts to pay, so that the second falls while the
 * first is unanswered.
 */
const SLOW_MS = 4000;

const giftPanel = (game: TestGame) => game.open("GiftPanel", { userInfo: { uid: FRIEND } });

async function tapAll(game: TestGame, ...targets: string[]): Promise<void> {
  // One after the other, as a target may appear only through the tap before it.
  for (const target of targets) await game.tap(target);
}

const roads: Record<string, Road> = {
  "diamonds for money": {
    route: "/order/create_mi_pay",
    reach: (game) => game.open("Store", { tab: "Diamond" }),
    taps: ["￥ 18"],
  },
  "the first charge pack": {
    route: "/order/create_mi_pay",
    reach: (game) => game.open("FirstChargePack"),
    taps: ["6元"],
  },
  "a coin pack": {
    route: "/prop/exchange_coin",
    reach: (game) => game.open("StoreDialog", { coinId: 103, coinNum: 5000 }),
    taps: ["StoreDialog/price"],
  },
  dress: {
    route: "/prop_api/buy_prop",
    reach: (game) => game.open("DressDialog", { id: 3003 }),
    taps: ["DressDialog/price"],
  },
  "a card skin": {
    route: "/prop_api/buy_prop",
    async reach(game) {
      const { ConfigStore } = await import("client/Scripts/Store/ConfigStore");
      // Takes the first card that has a price, since one without would leave nothing to pay.
      await game.open("DressDialog", { id: ConfigStore.getGameCardList().find(({ price }) => price)!.id });
    },
    taps: ["CardSkinPreviewPopup/tool"],
  },
  "a ring in its row": {
    route: "/prop_api/buy_prop",
    reach: (game) => game.open("Store", { tab: "Ring" }),
    taps: ["13140", "确认"],
  },
  "a ring on its sheet": {
    route: "/prop_api/buy_prop",
    reach: (game) => game.open("RingItemPreview", { ringId: 102 }),
    taps: ["RingItemPreview/price", "确认"],
  },
  "a clan's box": {
    route: "/team/shop/treasure_lottery",
    reach: (game) => game.open("Store", { tab: "Team" }).then(() => game.tap("战队补给箱")),
    taps: ["draw1/price"],
  },
  "a gift": { route: "/user_api/send_gift", reach: giftPanel, taps: ["GiftPanel/send"] },
  "a gift with a word": {
    route: "/user_api/send_gift",
    async reach(game) {
      await giftPanel(game);
      // Ends only when the gift comes into view, so it has to be on one of the shelves.
      while (!game.shows("告白喇叭")) await game.drag("shelves", { by: { x: -500 } });
      await game.tap("告白喇叭");
    },
    taps: ["GiftPanel/send", "GiftDanmuAlert/send"],
  },
  "a repeated gift": {
    route: "/user_api/send_gift",
    // The first gift is sent here, before the purse is noted, so only the repeat is measured.
    reach: (game) => giftPanel(game).then(() => game.tap("GiftPanel/send")),
    taps: ["again"],
  },
  "a new clan": {
    route: "/team/create",
    uid: CLANLESS,
    async reach(game) {
      await game.open("CreateTeamAlert", { type: "create" });
      await tapAll(game, "CreateTeamAlert/emblem", "确定");
      await game.type("nameBox", "新战队");
    },
    taps: ["submit"],
  },
  "a change of the clan": {
    route: "/team/change",
    reach: (game) =>
      game.open("Team", { tid: HOME_CLAN }).then(() => tapAll(game, "Team/menu", "修改战队资料")),
    taps: ["submit"],
  },
  "handing the clan over": {
    route: "/team/manage",
    reach: (game) => game.open("Team", { tid: HOME_CLAN }),
    taps: ["Team/rows/manage", "移交战队", "确定"],
  },
  "another gender": {
    route: "/user_api/update_profile",
    reach: (game) => game.open("Profile", game.uid).then(() => tapAll(game, "head/edit", "男")),
    taps: ["保存"],
  },
  "parting by force": {
    route: "/marry_api/divorce",
    uid: SEEDED_COUPLE[0],
    reach: (game) => game.open("LoverHome", { uid: game.uid }).then(() => game.tap("LoverManage/settings")),
    taps: ["解除关系", "强制解除", "确定"],
  },
  "other short ids": {
    route: "/vip_api/refresh_short_uid",
    reach: (game) => game.open("VipUidChoose"),
    taps: ["VipUidChoose/refresh", "Confirm/confirm"],
  },
  "ten times a card": {
    route: "/user/multiply_power_receive",
    async reach(game) {
      // All three are alike, so the outcome does not depend on which card is tapped.
      game.world.part(CardTables).of(game.uid).cards = [100, 100, 100].map(coins);
      await game.open("FlipCard");
      await game.advance(3000);
      await game.tap("Card_1");
      await game.until("10倍领取");
    },
    taps: ["10倍领取"],
  },
  "a bounty": {
    route: "/user/receive_bounty",
    reach: (game) => game.open("MoneyReward"),
    taps: ["diamondTask/action"],
  },
  "other bounties": {
    route: "/user/bounty_task_info",
    // Already tapped once on the way; what the test refuses or delays is the next tap.
    reach: (game) => game.open("MoneyReward").then(() => game.tap("更换任务")),
    taps: ["更换任务"],
  },
};

/** Leaves out the taps that the screen does not offer, and doubles one that pays without a question. */
async function tryToPay(game: TestGame, taps: string[]): Promise<void> {
  // Looks anew before each target, because an earlier try may have left a question open or taken
  // the button away. A lone tap such as "submit" is made twice in a row, while "13140" and "确认"
  // are tapped once each.
  for (const target of taps)
    if (game.shows(target)) await game.tap(target, { nth: 0, times: taps.length === 1 ? 2 : 1 });
}

/** The server's purse, after asserting that the client's equals it. */
function purse(game: TestGame): unknown[] {
  const [shown, kept] = [game.services.account.getUserInfo(), game.me].map((user) => [
    user.coin,
    user.diamond,
    user.team_coin,
  ]);
  // Asserted in here, so that a caller who only compares the result checks the client too.
  expect(shown, "the client's purse").toEqual(kept);
  return kept!;
}

test("what was bought shows although another page is just opening, and takes no lobby away", async () => {
  const game = await play({ prepare: (world, me) => world.players.set(me.uid, RICH) });
  await game.open("Store", { tab: "Team" });
  await game.tap("战队补给箱");
  // The draw is answered after 2 seconds. The backpack, slowed by 2.5 and tapped later, is then
  // still opening, so the result has to hold its place on top of it.
  game.faults.plan("/team/shop/treasure_lottery", { delay: 2000, times: 1 });
  await game.tap("draw1/price");
  await game.tap("TreasurePreview/close");
  game.faults.plan("/prop/get_package", { delay: 2500, times: 1 });
  await game.tap("Store/backpack");
  await game.advance(SLOW_MS);
  expect(game.top).toBe("TreasureResult");

  game.services.uiManager.backTo("TabRoot");
  await game.open("StoreDialog", { coinId: 103, coinNum: 5000 });
  // The lobby is made while this answer is on its way, so the receipt appears over it, and closing
  // the receipt must leave the match on top.
  game.faults.plan("/prop/exchange_coin", { delay: SLOW_MS, times: 1 });
  await game.tap("StoreDialog/price");
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(createTeam(GamePlayType.Diru, MatchType.Team, 2));
  await game.until(() => game.top === "RewardAlert");
  await game.closePopups();
  expect(game.top).toBe("Match");
});

test.each(Object.entries(roads))(
  "%s: a refusal takes nothing, and a slow answer takes the price once, though the player taps on and leaves",
  async (_, { route, uid, reach, taps }) => {
    const game = await play({ uid, prepare: (world, me) => world.players.set(me.uid, RICH) });
    await reach(game);
    await game.advance(600);
    // Copied as numbers, since `game.me` changes with every price the server takes.
    const before = [game.me.coin, game.me.diamond, game.me.team_coin];

    game.faults.plan(route, { refuse: { code: 400, msg: "稍后再试" }, times: 1 });
    await tryToPay(game, taps);
    expect([game.toasts.at(-1), game.me.coin, game.me.diamond, game.me.team_coin]).toEqual([
      "稍后再试",
      ...before,
    ]);

    await game.advance(600);
    // The refused attempt has been counted already, so only the difference from here on matters.
    const asked = game.asked(route);
    game.faults.plan(route, { delay: SLOW_MS, times: 1 });
    await tryToPay(game, taps);
    await game.advance(600);
    // Comes while the first order still waits for its answer. A road with a lone tap has by now
    // been tapped up to four times, and still one request may go out.
    await tryToPay(game, taps);
    expect(game.asked(route) - asked).toBe(1);

    // The player leaves before the answer is there, so the purse has to be brought up to date
    // without the screen that paid.
    game.services.uiManager.backTo("TabRoot");
    await game.advance(SLOW_MS);
    await game.closePopups();
    await game.advance(2000);
    // Shows that a price was taken and that the client knows it; that it was taken once follows
    // from the single request counted above.
    expect(purse(game)).not.toEqual(before);
  },
);

/** Without its order a payment in money does not begin. */
const paidAtOnce = Object.entries(roads).filter(([, { route }]) => route !== "/order/create_mi_pay");

test.each(paidAtOnce)(
  "%s: a price that is taken after the player has given up waiting shows soon",
  async (_, { route, uid, reach, taps }) => {
    const game = await play({ uid, prepare: (world, me) => world.players.set(me.uid, RICH) });
    game.allowError(/^http\.error/);
    await reach(game);
    await game.advance(600);
    const before = [game.me.coin, game.me.diamond, game.me.team_coin];
    // Long enough for the client to stop waiting and report an error, though the server still
    // takes the price.
    game.faults.plan(route, { delay: 12_000, times: 1 });
    await tryToPay(game, taps);
    game.services.uiManager.backTo("TabRoot");
    // Covers the 12 seconds of delay and leaves about 28 for the client to learn of the new
    // balance by itself.
    await game.advance(40_000);
    expect(purse(game)).not.toEqual(before);
  },
);
