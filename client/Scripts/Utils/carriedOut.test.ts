/*
 * Plays a test game whose network loses commands or answers, and checks that the player is told
 * what really happened and pays no more than once. For purchases and dress, `lose` breaks the
 * network for one tap and then taps again. Deeds that cost nothing come from the table `free`:
 * each brings its own start, taps, message and final view to one shared test.
 */
import { expect, test } from "vitest";
import { TeamApplyType } from "client/Scripts/Service/Constant";
import { goods, grant, Wardrobes } from "server/economy";
import { Clans } from "server/features/clans/clans";
import { Nests } from "server/features/couples/nests";
import { play, type PlayOptions, type TestGame } from "testing";

/**
 * The id of a title. Granted for 2 days, it is found in the backpack by the label "剩2天".
 */
const FOR_TWO_DAYS = 10_040;

/**
 * Taps `button` twice: while the network loses `what`, and a second later when it works again. The
 * 20 s after that leave time to find out what became of the first order.
 */
async function lose(game: TestGame, what: "answers" | "resets" | "commands", button: string): Promise<void> {
  game.allowError(/^http\.error|cannot be reached/);
  game.device.network.lose(what);
  await game.tap(button);
  await game.advance(1000);
  game.device.network.lose(null);
  await game.tap(button);
  await game.advance(20_000);
}

test.each(["answers", "resets"] as const)(
  "a purchase whose answer was lost is told, and made once (%s)",
  async (loss) => {
    const game = await play();
    const { coin } = game.me;
    await game.open("PropDialog", { propId: 1 });
    await lose(game, loss, "PropDialog/price");
    expect([game.top, game.texts("RewardAlert")]).toEqual([
      "RewardAlert",
      expect.arrayContaining(["双倍经验卡"]),
    ]);
    await game.tap("领取");
    expect(game.top, "it is told once").toBe("TabRoot");
    // The price is 200, so a second purchase by the second tap would show as 400 less.
    expect([game.me.coin, game.services.account.getCoin()]).toEqual([coin - 200, coin - 200]);
  },
);

test("an order that never arrived has bought nothing, and can be given again", async () => {
  const game = await play();
  const { coin } = game.me;
  await game.open("PropDialog", { propId: 1 });
  await lose(game, "commands", "PropDialog/price");
  // The second tap in `lose` had a working network, yet no coins are gone: it gave no order of its
  // own. Only the tap below buys.
  expect([game.top, game.me.coin]).toEqual(["PropDialog", coin]);
  await game.tap("PropDialog/price");
  expect([game.top, game.me.coin]).toEqual(["RewardAlert", coin - 200]);
});

test("dress that was put on is not offered again when the answer was lost", async () => {
  const game = await play();
  grant(game.world, game.uid, goods.title(FOR_TWO_DAYS, 2));
  await game.tap("背包");
  await game.tap("剩2天");
  await lose(game, "answers", "DressDialog/price");
  expect([game.top, game.toasts.at(-1)]).toEqual(["Backpack", "已使用"]);
  expect(game.world.part(Wardrobes).of(game.uid).worn()).toContain(FOR_TWO_DAYS);
});

test.each([
  ["coin", "请求超时"],
  // Nobody can tell whether the 100 diamonds of the coins are among these.
  ["diamond", "网络不稳定，请稍后查看结果"],
] as const)("what else was paid meanwhile has not bought anything here (%s)", async (currency, tells) => {
  const game = await play();
  await game.open("StoreDialog", { coinId: 103, coinNum: 5000 });
  // Follows the rule of `hasPaid`: 200 diamonds gone against a price of 100 leave the matter open,
  // while missing coins leave the diamonds unchanged, which counts as not paid.
  game.me[currency] -= 200;
  await lose(game, "commands", "StoreDialog/price");
  expect([game.top, game.toasts.at(-1)]).toEqual(["StoreDialog", tells]);
});

interface Deed extends PlayOptions {
  reach(game: TestGame): Promise<unknown>;
  taps: string[];
  tells: string | RegExp;
  /** Where it leads. */
  to: string;
}

const [MEMBER, OUTSIDER, OPEN_CLAN, HOME_CLAN, FRIEND] = [10_000_003, 10_000_004, 1001, 1002, 40_000_011];

const free: Record<string, Deed> = {
  "a clan left": {
    uid: MEMBER,
    reach: (game) => game.open("Team", { tid: HOME_CLAN }),
    taps: ["Team/menu", "退出战队", "确定"],
    tells: "已退出",
    to: "TabRoot",
  },
  "a clan joined": {
    uid: OUTSIDER,
    prepare: (world) =>
      void Object.assign(world.part(Clans).get(OPEN_CLAN).charter, { applyType: TeamApplyType.Uncheck }),
    reach: (game) => game.open("Team", { tid: OPEN_CLAN }),
    taps: ["加入战队"],
    tells: "加入成功",
    to: "Team",
  },
  "a friend deleted": {
    reach: (game) => game.open("Profile", FRIEND),
    taps: ["head/report", "删除好友"],
    tells: "删除成功",
    to: "TabRoot",
  },
  "a ring taken off": {
    prepare: (world, { uid }) => void world.part(Nests).open(uid, uid, 101),
    reach: (game) => game.open("LoverHome", { uid: game.uid }),
    taps: ["LoverManage/settings", "摘掉戒指", "确定"],
    // The nest and its settings both notice it.
    tells: /^已摘掉戒指$|关系已解除/,
    to: "LoverTypeChoose",
  },
};

test.each(Object.entries(free))(
  "%s: what costs nothing is told as done too when its answer was lost",
  async (_, { reach, taps, tells, to, ...options }) => {
    const game = await play(options);
    await reach(game);
    // Only the last tap meets the broken network, so the views on the way there open normally.
    for (const target of taps.slice(0, -1)) await game.tap(target);
    game.allowError(/cannot be reached|^http\.error/);
    game.device.network.lose("resets");
    await game.tap(taps.at(-1)!);
    game.device.network.lose(null);
    await game.advance(6000);
    // The whole list of toasts is compared, so a failure told before the success, or a success
    // told twice, would not pass.
    expect([game.top, game.toasts]).toEqual([to, [expect.stringMatching(tells)]]);
  },
);
