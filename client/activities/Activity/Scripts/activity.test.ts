/*
 * Plays the activity pages as a player would: a game is started, nodes are tapped by path or by
 * text, and the views, toasts, texts and coins are compared. What the server side holds is changed
 * through `game.world`, and refusals are planned through `game.faults` before the request that
 * should meet them. Steps within a test build on each other, so moving one changes what the later
 * ones find. Only the check of the tab order runs without a game.
 */
import { expect, test } from "vitest";
import { BOTS } from "server/bots";
import { Programme } from "server/features/activities/programme";
import type { SeasonName } from "server/features/activities/seasons";
import { winGames } from "server/features/activities/testing";
import { holdChips } from "server/features/chips/testing";
import { FirstBuyers } from "server/features/giftPacks/shelf";
import { Referrals } from "server/features/referrals/referrals";
import { play, type TestGame } from "testing";
import { lunarYear, standOn } from "client/activities/DiceBoard/testing";
import { grids } from "client/activities/FlipGrid/testing";
import { CHORES, FAIR, openSample, sampleSeason } from "client/preview/PosterKit/testing";
import { hasTabDot } from "../testing";
import type { ActivityTab } from "./Page/ActivityTab";
import { inTabOrder } from "./Page/tabOrder";

// An id without a stored place isn't simply put last: 45 follows both stored ids in the first
// case, yet comes before 31, stored at index 4, in the second. Stored ids that aren't among the
// given ones add no tab, and null keeps the given order.
test.each([
  { stored: [31, 19], ids: [19, 45, 31], tabs: [31, 19, 45] },
  { stored: [5, 6, 7, 8, 31], ids: [31, 45], tabs: [45, 31] },
  { stored: null, ids: [45, 19], tabs: [45, 19] },
])("the stored order $stored gives the tabs $tabs", ({ stored, ids, tabs }) => {
  const items = ids.map((act_id) => ({ act_id }));
  expect(inTabOrder(items, stored).map(({ act_id }) => act_id)).toEqual(tabs);
});

test("the home page announces the season once a day and turns its entries, whose dot follows the claims", async () => {
  const game = await play({
    season: "halloween",
    upTo: "greeted",
    prepare: (world, { uid }) => world.part(FirstBuyers).uids.add(uid),
  });
  await game.tap("ActivityPop/go");
  expect([game.top, game.shows("ActivityPop")]).toEqual(["ActPage", false]);
  // A reload on the same day must not bring the announcement back.
  await game.reload({ upTo: "greeted" });
  expect(game.shows("ActivityPop")).toBe(false);

  // The season's entry, which has a dot, takes turns with that of the share tasks, which has none.
  const dotsOfOneRound = async () => {
    // Collects whether the dot shows, second by second. Both values in the set mean that both
    // entries had their turn, and sorting makes the result independent of which came first.
    const seen = new Set<boolean>();
    for (let second = 0; second < 5; second++) {
      await game.advance(1000);
      seen.add(game.shows("Act/swiper2/红点"));
    }
    return [...seen].toSorted();
  };
  expect(await dotsOfOneRound()).toEqual([false, true]);
  await game.open("ActPage");
  // Only the sign-in track is left with something to claim.
  for (const entrant of game.world.part(Programme).of(game.uid).slice(1)) entrant.boards.length = 0;
  // Claims the one thing left, so the season's entry loses its dot and the next round finds only
  // false.
  await game.tap("itemLeft");
  await game.tap("开心收下");
  await game.tap("ActHalloweenCarnival/back");
  expect(await dotsOfOneRound()).toEqual([false]);
  await game.tap("Act/swiper1");
  expect(game.top).toBe("ActGiftPackView");
});

test("the next notice follows one that is closed, and the return from an activity", async () => {
  const ids: number[] = [];
  const game = await play({
    season: "halloween",
    upTo: "greeted",
    prepare(world, { faults }) {
      // The running activity's id can be read only once the world exists, so the list is filled
      // here. It stands between two others, which makes it the second notice.
      ids.push(1, world.part(Programme).activities[0]!.id, 2);
      const entry = { entry_img: "/files/season/qixi_entry.png", reddot_num: 0 };
      const extra_entry = ids.map((act_id) => ({ act_id, ...entry }));
      faults.answer("/act_api/get_act_open_state", { have_act: true, extra_entry });
    },
  });
  await game.tap("ActivityPop/close");
  // The second notice is left by following it and not by closing it, so the third has to wait for
  // the return from the page.
  await game.tap("ActivityPop/go");
  expect(game.top).toBe("ActPage");
  await game.tap("ActHalloweenCarnival/back");
  await game.tap("ActivityPop/close");
  // One notice for each id, in the order of the entries and without repeats.
  expect(game.opened.filter(([name]) => name === "ActivityPop")).toMatchObject(
    ids.map((targetActId) => ["ActivityPop", { targetActId }]),
  );
  expect(game.top).toBe("TabRoot");
});

test("the page opens only on what runs, follows anchors, and outlives a tab without a body", async () => {
  const game = await play({ prepare: sampleSeason });
  // No activity runs under 999, so the page stays shut and a toast says why.
  await expect(openSample(game, 999)).rejects.toThrow("did not open");
  expect([game.top, game.toasts.at(-1)]).toEqual(["TabRoot", "活动已结束"]);

  const anchors: unknown[] = [];
  const { ActView } = await import("./ActView");
  // Replaces the method for every view with a recorder. It has to be a `function`, because an
  // arrow would not get the view as `this`.
  ActView.prototype.anchorTo = function ({ anchor }) {
    anchors.push([this.actData.act_id, anchor]);
  };
  await game.open("ActPage", { targetActId: FAIR, anchor: "shop" });
  // The event for 999 must leave no trace: only the opening anchor and the one for `CHORES` are
  // recorded.
  for (const actId of [999, CHORES]) game.engine.systemEvents.emit("AnchorToTab", { actId, anchor: "top" });
  expect(anchors).toEqual([
    [FAIR, "shop"],
    [CHORES, "top"],
  ]);
  expect([game.shows("每日登录"), game.shows("排行榜")]).toEqual([true, false]);

  await game.tap("新玩法");
  await game.tap("bare/back");
  expect(game.top).toBe("TabRoot");
});

test("a task row leads on, claims once and previews; a day only claims", async () => {
  const game = await play({ prepare: sampleSeason });
  const tapRow = (nth: number, times = 1) => game.tap("task/state", { nth, times });
  // The sums below are all measured from here, so they grow: 200, then 500, then 600.
  const coins = game.me.coin;
  await openSample(game, CHORES);
  expect(game.texts()).toContain("活动时间：2026.03.04 - 2026.03.17");

  game.allowError(/服务器繁忙/);
  // Refuses a single request, so the same row can be claimed by the next tap.
  game.faults.plan("/act_api/recv_task_reward", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
  await tapRow(0);
  // A refused claim leaves the reward to be had, so the tab keeps its dot.
  expect([game.toasts.at(-1), game.top, hasTabDot(game, CHORES)]).toEqual(["服务器繁忙", "ActPage", true]);
  // Two taps in a row must pay once: the gain is 200 and the dot goes.
  await tapRow(0, 2);
  await game.tap("开心收下");
  expect([game.me.coin - coins, hasTabDot(game, CHORES)]).toEqual([200, false]);
  // The same row again, now claimed, and then one that is unfinished and has no jump: each answers
  // with its own toast.
  await tapRow(0);
  await tapRow(3);
  expect(game.toasts.slice(-2)).toEqual(["您已领取奖励", "您还未完成任务"]);
  await game.tap("task/reward");
  await game.tap("我知道了");

  await tapRow(1);
  expect(game.top).toBe("Mode");
  // The games are won while the player is away from the page, so the dot can come back only if the
  // return brings fresh states.
  winGames(game.world, game.uid, 3);
  await game.tap("Mode/back");
  expect(hasTabDot(game, CHORES)).toBe(true);

  // Stands for a share that was made. It must reach the server once, and the claim of the share
  // task then adds 300 to the 200.
  game.engine.systemEvents.emit("dayly_share");
  await game.settle();
  await tapRow(2);
  await game.tap("开心收下");
  expect([game.asked("/user/share"), game.me.coin - coins]).toEqual([1, 500]);

  await game.tap("七日签到");
  // This day can't be claimed yet, and a day's row does nothing but claim, so the page stays on
  // top.
  await game.tap("第2天");
  expect(game.top).toBe("ActPage");
  // On a day that can be claimed, a tap on the reward claims it instead of opening a preview,
  // which adds 100.
  await game.tap("days/task/reward");
  await game.tap("开心收下");
  expect(game.me.coin - coins).toBe(600);

  await game.tap("每日任务");
  await tapRow(4);
  expect(game.top).toBe("TabRoot");
});

test("rank rows name both partners; a goods cell shows what the server has left", async () => {
  const game = await play({ prepare: sampleSeason });
  winGames(game.world, game.uid, 1);
  await openSample(game, FAIR);
  // The second row is skipped. The first has no number among its texts, as a medal takes its
  // place, while the third shows "4" and fills both names with the words for a vacant place.
  const [first, , empty] = game.findAll("rank").map((row) => game.texts(row));
  expect(first).toEqual(["橘子汽水", "爱吃鱼的猫", "分数: 200"]);
  expect(empty).toEqual(["4", "虚位以待", "虚位以待", "心动值: 0"]);
  // Just one of the goods cells tells how many exchanges are left.
  expect(game.texts().filter((text) => text.startsWith("还可"))).toEqual(["还可兑换3次"]);

  game.allowError(/兑换次数已用完/);
  // `nth` counts from 0, so this is the third cell, whose exchanges are used up. The first one
  // still opens the popup.
  await game.tap("goods/buy", { nth: 2 });
  expect(game.toasts.at(-1)).toBe("兑换次数已用完");
  await game.tap("goods/buy");
  expect(game.opened.at(-1)).toMatchObject([
    "ActLimiteStoreRewardPopup",
    { rewardList: [{ num: 5 }], isReturnReward: true },
  ]);
});

test("an activity that ends takes along what its popups offer, and leaves what was won", async () => {
  const game = await play({ prepare: sampleSeason });
  const programme = game.world.part(Programme);
  // Makes the activity last a single day, so that one `endDay` is enough to end it.
  programme.lastDay = programme.firstDay;
  await openSample(game, CHORES);
  // Claims the reward, whose popup has to outlive the activity. The invite list opened next
  // belongs to the activity by its `actId` and has to close with it.
  await game.tap("task/state");
  game.services.uiManager.open("ActInviteList", { actId: CHORES });
  await game.until("ActInviteList");
  game.world.calendar.endDay();
  await game.until("ActPage/over");
  expect([game.top, game.shows("ActInviteList")]).toEqual(["ActRewardPreviewer", false]);
});

test("an activity that is over when its page opens leads back to the home page", async () => {
  const game = await play({ prepare: sampleSeason });
  // The last day was yesterday, so the activity is over before its page opens.
  game.world.part(Programme).lastDay = game.world.calendar.today - 1;
  await openSample(game, CHORES);
  await game.until("ActPage/over");
  await game.tap("ActPage/back");
  expect(game.top).toBe("TabRoot");
});

test("an invitee is reminded or befriended", async () => {
  const game = await play({ latency: 100 });
  // One invitee has played nothing and the other, a bot, gets three games below. That gives the
  // two rows their different texts and actions.
  for (const invitee of [30_000_002, BOTS[20]!]) game.world.part(Referrals).bring(game.uid, invitee);
  winGames(game.world, BOTS[20]!, 3);
  await game.open("ActInviteList", { actId: 1 });
  await game.tap("user/action");
  await game.tap("user/action", { nth: 1 });
  expect(game.texts()).toEqual(expect.arrayContaining(["还没玩过游戏", "已玩3局"]));
  expect(game.toasts.slice(-2)).toEqual(["已提醒", "好友申请已发送"]);
  // After the reminder the first row's button can't be pressed again.
  expect(game.find("user/action").get(game.engine.Button)!.interactable).toBe(false);
});

test("the carousel tells of the season once a day, and its first page leads to activity 25", async () => {
  const game = await play({ prepare: sampleSeason });
  const { AssetsHandler } = await import("client/Scripts/AssetsManager/AssetsHandler");
  const carousel = (await game.finish(
    AssetsHandler.loadPrefab("Activity", "Prefab/ActivityEntry"),
  ))!.create();
  game.find("TabRoot").append(carousel);
  await game.advance(1000);
  await game.tap("ActivityPop/close");
  // Switching the node off and on makes the carousel start again on the same day. The tap right
  // after it has to reach the carousel and lead to the page.
  carousel.active = false;
  carousel.active = true;
  await game.tap("ActivityEntry/Swiper");
  expect(game.opened.at(-1)).toEqual(["ActPage", { targetActId: 25 }]);
});

/**
 * Describes a way to draw a prize. `prepare` runs before the page opens and its result isn't
 * awaited, so it suits changes to the world. `before` is awaited once the page is open and may tap
 * on it. `button` is what starts the draw.
 */
interface Draw {
  season: SeasonName;
  id: number;
  prepare?(game: TestGame): unknown;
  before?(game: TestGame): Promise<void>;
  button: string;
}

const draws: Record<string, Draw> = {
  "the flip of a card": {
    ...grids[0]!,
    before: (game) => game.tap("task/state", { in: grids[0]!.bundle }),
    button: "flip",
  },
  "the chip wheel": {
    season: "may",
    id: 18,
    prepare: ({ world, uid }) => holdChips(world, uid, Array(9).fill(1)).combine(),
    button: "lottery/draw",
  },
  "the return store": {
    season: "winter",
    id: 41,
    // These steps tap on the open page, so they can't be done in `prepare`.
    async before(game) {
      game.me.diamond = 500;
      await game.tap("btn_add");
      await game.tap("3053");
      await game.tap("确认");
    },
    button: "抽1次",
  },
  "a die": { ...lunarYear, prepare: (game) => standOn(game, lunarYear, 0), button: "btn_random" },
};

test.each(Object.entries(draws))(
  "the prize of %s is told to a player who has gone to another tab",
  async (_, draw) => {
    const game = await play({ season: draw.season });
    draw.prepare?.(game);
    await game.open("ActPage", { targetActId: draw.id });
    await draw.before?.(game);
    await game.settle();
    // Not waiting for things to settle leaves the draw in progress, and 150 ms later the player
    // changes tabs in the middle of it.
    await game.tap(draw.button, { settle: false });
    await game.advance(150);
    const tabs = game.find("ActPage/tabs").all<ActivityTab>("ActivityTab");
    // Picks some other tab whose node is live, whichever the season has.
    await game.tap(tabs.find((tab) => tab.actId !== draw.id && tab.node.live)!.node);
    await game.until("开心收下", { within: 10_000 });
  },
);

/**
 * Refuses one request, so that a second attempt succeeds.
 */
const refused = { refuse: { code: 500, msg: "太挤了" }, times: 1 };

test("what an activity asked for in vain comes all the same, and leaves the player on the tab and the row", async () => {
  const game = await play({ season: "may" });
  game.world.part(Referrals).bring(game.uid, 30_000_002);
  await game.open("ActPage", { targetActId: 18 });
  game.faults.plan("/act_api/get_invite_info", refused);
  await game.open("ActInviteList", { actId: 18 });
  expect([game.toasts.at(-1), game.shows("user/action")]).toEqual(["太挤了", false]);
  // Nothing is tapped in between, so the row can appear only if the page asks again by itself.
  await game.until("user/action", { within: 5000 });

  await game.closePopups();
  await game.tap("心动天梯", { in: "ActPage/tabs" });
  await game.tap("toggle2", { in: "ActHeartbeat" });
  const scroll = game.find("ActHeartbeat").first(game.engine.ScrollView)!;
  await game.tap("rule", { in: "ActHeartbeat" });
  scroll.scrollTo({ y: 300 });
  // The place in the list together with the texts: a redraw that jumps to the top or loses the
  // chosen toggle would change one of them.
  const here = () => [Math.round(scroll.offset.y), game.texts("ActHeartbeat")];
  const before = here();
  game.faults.plan("/act_api/get_user_act_info", refused);
  const asked = game.asked("/act_api/get_user_act_info");
  // Closing the rules makes the page ask for its record again. That request is refused and then
  // repeated, which makes the two counted below.
  await game.closePopups();
  await game.advance(5000);
  expect(game.asked("/act_api/get_user_act_info") - asked).toBe(2);
  expect(here()).toEqual(before);
  // Shows that the list had really been scrolled. Had it stayed at 0, the comparison above would
  // prove nothing about keeping the place.
  expect(before[0]).toBe(300);
});
