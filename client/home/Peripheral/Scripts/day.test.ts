/*
 * Plays the daily and newbie features through the whole game: a test starts a client against a
 * server world, taps what a player would tap, and compares the screen with the server's books.
 * Progress that would take days is written straight into the world, and slow or failing answers
 * are planned as faults. Where a race matters, a tap is made without settling, so that the next
 * step comes while the first is still under way.
 */
import { expect, test, vi } from "vitest";
import type { ActEntries } from "client/home/Home/Scripts/Tab/ActEntries";
import {
  BetLevel,
  CardType,
  GamePlayType,
  MatchType,
  MonthlyCardType,
} from "client/Scripts/Service/Constant";
import { Backpacks, Wardrobes } from "server/economy";
import { winGames } from "server/features/activities/testing";
import { CheckIns } from "server/features/checkIn/checkIns";
import { Customers } from "server/features/orders/account";
import { Clans } from "server/features/clans/clans";
import { moveFor, stageClassic } from "server/features/classic/testing";
import { FirstGames } from "server/features/newbieTasks/firstGames";
import { WeeklyPoints } from "server/features/dailyTasks/routes";
import { Teams } from "server/features/match/teams";
import { welcomedNewcomer } from "server/features/newbieTasks/testing";
import { bringNewcomers } from "server/features/referrals/testing";
import { play } from "testing";
import { scriptedAds } from "testing/ads";

/**
 * The state in which the check-in is due and its popup is already on top.
 */
const prompted = { isCheckInDue: true, upTo: "greeted" } as const;

// The double tap on the sign button must lead to one request only. The player starts with 20,000
// coins and 600 diamonds: ten times 150 makes 21,500 coins, for 20 diamonds.
test("the check-in prompts once a day, pays once, and ten times for diamonds", async () => {
  const game = await play({ ...prompted, latency: 100 });
  expect([game.top, game.findAll("ReceivedMask").length]).toEqual(["CheckIn", 2]);
  await game.tap("CheckIn/sign", { times: 2 });
  await game.until("150金币");
  await game.tap("10倍领取");
  await game.until(() => game.top === "TabRoot");
  expect([game.asked("/user/check"), game.me.coin, game.me.diamond]).toEqual([1, 21_500, 580]);
  // A second client of the same player tries to multiply again, so it is the server that must
  // refuse, not a hidden button.
  await expect(
    (await game.other(game.uid)).post("/user/multiply_power_receive", { receive_type: 1 }),
  ).rejects.toThrow();

  // After a reload nothing is left from the earlier session; the dot and the third mask can only
  // come from the server's record.
  await game.reload();
  await game.tap("TabBar/find");
  expect(game.shows("CheckIn/dot")).toBe(false);
  await game.tap("每日签到");
  expect([game.shows("今日已签到"), game.findAll("ReceivedMask").length]).toEqual([true, 3]);
});

// The claim reaches the server but its answer does not reach the client. The 150 coins must be
// there once, and the player must still hear of them.
test("a check-in whose answer was lost closes too, and its reward is told", async () => {
  const game = await play(prompted);
  // The lost connection logs errors, which are expected here.
  game.allowError(/^http\.error|cannot be reached/);
  game.device.network.lose("resets");
  await game.tap("CheckIn/sign");
  game.device.network.lose(null);
  await game.until("恭喜获得", { within: 10_000 });
  expect([game.findAll("CheckIn/sign"), game.me.coin]).toEqual([[], 20_150]);
});

// The record is refused a single time, so a later request succeeds. The player sees the popup and
// no word of the trouble.
test("the check-in prompts though the server was too busy to tell of it", async () => {
  const game = await play({
    isCheckInDue: true,
    prepare: (_, { faults }) =>
      faults.plan("/user/get_check_record", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 }),
  });
  await game.until(() => game.top === "CheckIn");
  expect(game.toasts).toEqual([]);
});

// The picture takes ten minutes, far longer than the test waits, so the check-in can only appear
// if it does not queue behind the notice.
test("a notice whose picture hangs holds back no check-in, and a late check-in covers no lobby", async () => {
  const game = await play({
    season: "qixi",
    prepare: (_, { faults }) => faults.plan("/files/season/qixi_notice.png", { delay: 600_000 }),
  });
  await game.tap("TabBar/find");
  await game.tap("每日签到");
  await game.advance(10_000);
  expect(game.top).toBe("CheckIn");
  await game.closePopups();

  // Now the check-in's own record is slow. The lobby opens within those three seconds, and the
  // popup that becomes ready later must not come up over it.
  game.faults.plan("/user/get_check_record", { delay: 3000, times: 1 });
  await game.tap("每日签到");
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(createTeam(GamePlayType.Diru, MatchType.Team, BetLevel.Level2));
  await game.advance(5000);
  expect(game.top).toBe("Match");
});

// Each popup is closed before its answer arrives, so neither the message nor the balance may
// depend on the view that asked.
test("a claim that is answered late is still told and counted", async () => {
  const game = await play(prompted);
  const { account, uiManager } = game.services;
  game.faults.plan("/user/check", { delay: 2000 });
  await game.tap("CheckIn/sign");
  await game.closePopups();
  await game.until("150金币");
  game.faults.plan("/user/multiply_power_receive", { delay: 2000 });
  await game.tap("10倍领取");
  await game.closePopups();
  await game.advance(3000);
  // Read from the client's store, which is what the player sees, and not from the server's world.
  expect([account.getCoin(), account.getDiamond()]).toEqual([21_500, 580]);

  winGames(game.world, game.uid, 1);
  await game.open("DailyTask");
  // The claim is answered after 300 ms and its toast text after 1500, while the profile opens in
  // between.
  game.faults.plan("/user/receive_daily_task", { delay: 300 });
  game.faults.plan("/user/get_toast_info", { delay: 1500 });
  // Settling here would wait for the answer and leave no time for the profile to get in the way.
  await game.tap("待领取", { settle: false });
  uiManager.open("Profile", 10_000_002);
  await game.until("活跃值 +10");
});

// The notice would be ready within these three seconds, but the reward popup stays alone on the
// screen until it is taken.
test("the day's activity notice waits until the check-in's reward is taken", async () => {
  const game = await play({ ...prompted, season: "qixi" });
  await game.tap("签到");
  await game.advance(3000);
  expect([game.top, game.shows("ActivityPop")]).toEqual(["RewardAlert", false]);
  await game.tap("领取");
  await game.until(() => game.top === "ActivityPop");

  // A notice that is closing leads nowhere: the activity would take the place of the home page.
  const { worldPosition } = game.find("ActivityPop/go");
  // The button's place is noted while the notice still stands; the tap then lands there during the
  // closing movement.
  await game.tap("ActivityPop/close", { settle: false });
  await game.tapAt(worldPosition);
  expect(game.top).toBe("TabRoot");
});

// The player leaves the home page right after the reward. Five seconds on the mode page bring no
// notice; going back does.
test("the day's activity notice covers no page that the player has gone on to, and comes when he is back", async () => {
  const game = await play({ ...prompted, season: "winter" });
  await game.tap("签到");
  await game.tap("领取");
  await game.tap("ModeZado");
  await game.advance(5000);
  expect(game.top).toBe("Mode");
  await game.tap("Mode/back");
  await game.until(() => game.top === "ActivityPop");
});

// Two rules in turn: the notice waits for an open popup to close, and a page that opens during its
// entrance sends it away without using it up for the day.
test("the day's activity notice comes over no popup, and again if a page has opened while it slid in", async () => {
  const game = await play({
    season: "qixi",
    // The delay gives the search popup time to open before the notice could come.
    prepare: (_, { faults }) => faults.plan("/files/season/qixi_notice.png", { delay: 3000, times: 1 }),
  });
  await game.open("SearchAlert", { type: 1 });
  await game.advance(5000);
  expect(game.top).toBe("SearchAlert");
  // The popup is left to close by itself while the test waits for the notice, so the page can open
  // as soon as that appears.
  await game.tap("SearchAlert/close", { settle: false });
  await game.until("ActivityPop");
  await game.open("Mode", { type: GamePlayType.Diru });
  expect([game.top, game.shows("ActivityPop")]).toEqual(["Mode", false]);
  await game.tap("Mode/back");
  await game.until(() => game.top === "ActivityPop");
});

// With six days behind him the player is on the seventh, the one with a video.
test("a video doubles the seventh day, and the next day begins a new cycle", async () => {
  const ads = scriptedAds();
  const game = await play({
    ...prompted,
    host: ads.host,
    prepare: (world, { uid }) => (world.part(CheckIns).of(uid).days = 6),
  });
  // The toggle goes to the plain claim and back, so the video is chosen again before the next tap.
  await game.tap("CheckIn/toggle");
  expect(game.shows("普通领取")).toBe(true);
  await game.tap("CheckIn/toggle");
  // A video that is broken off must not claim at all, not even the plain reward.
  ads.outcome = "skipped";
  await game.tap("超量领取");
  await game.advance(2000);
  expect(game.asked("/user/check")).toBe(0);
  ads.outcome = "watched";
  await game.tap("超量领取");
  await game.until("600金币");
  expect(game.texts()).toEqual(expect.arrayContaining(["10钻石", "3天头像"]));
  // 600 coins and 10 diamonds on top of 20,000 and 600. The tenfold offer does not follow here.
  expect([game.me.coin, game.me.diamond, game.shows("10倍领取")]).toEqual([20_600, 610, false]);
  // The count is back at 0 once the seventh day is over, so the next claim is day one.
  game.world.calendar.endDay();
  expect(game.world.part(CheckIns).record(game.uid, false)).toMatchObject({
    today_check: false,
    total_check_days: 0,
  });
});

// The columns are the host's stored choice, its answer if asked, how often the player is asked,
// and how often the server is told. A stored yes is reported without a question; a refusal is
// asked for but never reported.
test.each([
  ["is asked for", {}, "accept", 1, 1],
  ["is not asked for again", { "preview-sign": "accept" }, "reject", 0, 1],
  ["may be refused", {}, "reject", 1, 0],
])("the host's reminder %s", async (_, itemSettings, answer, questions, reports) => {
  const requestSubscribeMessage = vi.fn(async () => ({ "preview-sign": answer }));
  const getSetting = async () => ({
    authSetting: { "scope.userInfo": true },
    subscriptionsSetting: { itemSettings },
  });
  const game = await play({ ...prompted, host: { isWeChat: true, getSetting, requestSubscribeMessage } });
  await game.tap("CheckIn/sign");
  await game.until("150金币");
  expect([requestSubscribeMessage.mock.calls.length, game.asked("/user/subscribe_message")]).toEqual([
    questions,
    reports,
  ]);
});

// Goes through a whole week: a game finishes a task, its points complete the track, stages pay
// out, and the end of the week clears it all.
test("daily tasks advance by playing, fill the week's track, and begin anew", async () => {
  const game = await play({ host: { createRewardedVideoAd: scriptedAds().host.createRewardedVideoAd } });
  const { world, uid } = game;
  // With an empty hand and Diru on top of the pile, one draw ends the game for the player, so
  // nothing depends on chance.
  const table = stageClassic(world, [uid], {
    hands: [[]],
    pile: [CardType.Diru, ...Array<CardType>(20).fill(CardType.Skip)],
    first: 0,
    puppets: true,
  });
  await game.advance(8000);
  moveFor(table, 0, "draw");
  await game.tap("离开");
  await game.tap("Match/back");
  expect(game.shows("DailyTask/dot")).toBe(true);

  // Ten points short of 600, so the one task that gives 10 fills the track exactly.
  world.part(WeeklyPoints).of(uid).total = 590;
  // Read after the game, which may itself have changed the coins.
  const { coin } = game.me;
  await game.tap("任务");
  expect(game.texts("DailyTask/tasks").slice(0, 2)).toEqual(["完成1局游戏", "(1 / 1)"]);
  // Two taps, one request, one reward of 100 coins.
  await game.tap("待领取", { times: 2 });
  expect(game.texts("DailyTaskReward")).toEqual(expect.arrayContaining(["金币 +100", "活跃值 +10"]));
  await game.tap("开心收下");
  expect([game.me.coin, game.asked("/user/receive_daily_task"), game.texts("points/total")]).toEqual([
    coin + 100,
    1,
    ["600"],
  ]);

  await game.tap("stage4");
  await game.tap("开心收下");
  // The server's book and the client's store must agree, as the client shows its own copy.
  expect([game.me.diamond, game.services.account.getDiamond(), game.shows("stage4/tick")]).toEqual([
    630,
    630,
    true,
  ]);
  // This stage pays two keys and no diamonds, so the 630 from the stage before must stand.
  const { keys } = world.part(Backpacks).of(uid);
  await game.tap("stage1");
  await game.tap("开心收下");
  expect([world.part(Backpacks).of(uid).keys, game.services.account.getDiamond()]).toEqual([keys + 2, 630]);

  // The text sits two levels below its row; the button has to be looked for in that row, since
  // others have one of the same name.
  const videoTask = (await game.scrollTo("观看1次视频", "DailyTask/tasks")).parent!.parent!;
  await game.tap("action", { in: videoTask });
  await game.advance(2000);
  await game.drag("DailyTask/tasks", { by: { y: -900 } });
  await game.until("待领取");

  await game.tap("DailyTask/close");
  // The points and the tasks waiting to be claimed are gone with the old week.
  world.calendar.endWeek();
  await game.tap("任务");
  expect([game.shows("待领取"), game.texts("points/total")]).toEqual([false, ["0"]]);
  await game.tap("做任务");
  expect(game.top).toBe("Mode");
});

// Covers two ways into a new day: the clock runs over midnight with the client open, and it jumps
// while the client is hidden.
test("a client that stays open over midnight, or sleeps for a day, shows the new day", async () => {
  const game = await play({ date: "2026-05-06T23:50" });
  const { world, uid } = game;
  const { calendar } = world;
  const card = world.part(Customers).of(uid).cards[MonthlyCardType.Normal];
  // The card is still valid for days but already used today, so the store has no dot until the day
  // changes.
  Object.assign(card, { endDay: calendar.today + 9, lastCheckIn: calendar.today });
  winGames(world, uid, 3);
  const dots = () => ["CheckIn/dot", "Store/dot"].map((dot) => game.shows(dot));
  await game.tap("TabBar/find");
  await game.open("DailyTask");
  await game.until("待领取");
  expect(dots()).toEqual([false, false]);
  // Twelve minutes from 23:50 end at 00:02.
  await game.advance(12 * 60_000);
  expect(game.shows("待领取")).toBe(false);
  await game.tap("DailyTask/close");
  await game.settle();
  expect(dots()).toEqual([true, true]);

  // Both are claimed behind the client's back; changing tabs makes it ask again, and the dots go
  // out.
  world.part(CheckIns).claim(uid, false);
  card.lastCheckIn = calendar.today;
  await game.tap("TabBar/home");
  await game.tap("TabBar/find");
  await game.tap("TabBar/home");
  await game.tap("TabBar/find");
  expect(dots()).toEqual([false, false]);
  game.hide();
  // The clock is set a day ahead without running the timers between, as on a phone that slept.
  vi.setSystemTime(Date.now() + 86_400_000);
  await game.show();
  // One thing after the other is asked for again.
  await game.advance(12_000);
  expect(dots()).toEqual([true, true]);
});

// The video task is checked too, so that a list that failed to load cannot pass for one without
// the share task.
test("OPPO cannot share, so it has no daily task to share", async () => {
  const game = await play({ host: { isOPPO: true } });
  await game.open("DailyTask");
  await game.scrollTo("送出1个礼物", "DailyTask/tasks");
  expect([game.shows("观看1次视频"), game.shows("分享给好友并被点开")]).toEqual([true, false]);
});

// One win finishes the first three steps and the last one, while the fourth stays open.
test("the newbie path opens step by step, pays, and leads into a match", async () => {
  const game = await play({ prepare: (world, { uid }) => world.players.set(uid, { coin: 1000 }) });
  winGames(game.world, game.uid, 1);
  await game.open("NoviceTask");
  const buttons = () => [0, 1, 2, 3, 6].flatMap((step) => game.texts(`step${step}/action`));
  // The last step is done, but the one before it is not.
  expect(buttons()).toEqual(["领取", "领取", "领取", "前往", "前往"]);
  // The third step pays no coins and gives only a toast; the first pays 200 and opens the popup.
  // Both are claimed before the texts are read again.
  await game.tap("step2/action");
  await game.tap("step0/action");
  expect([game.toasts.at(-1), game.shows("200金币"), game.me.coin]).toEqual(["奖励已领取~", true, 1200]);
  await game.tap("RewardAlert/receive");
  expect(buttons()).toEqual(["已领取", "领取", "已领取", "前往", "前往"]);
  await game.tap("step3/action");
  // The fourth step creates a team, not a single match.
  expect([game.top, game.world.part(Teams).all()[0]?.matchType]).toEqual(["Match", MatchType.Team]);
});

// The first task is followed by hand to see where it leads; the others are finished in the world,
// so that the claims can be tested in a row.
test("a newcomer's task leads into a beginners' team; the last claim ends the list", async () => {
  const game = await play(welcomedNewcomer);
  const { world, uid } = game;
  await game.tap("Act/NewbieTask");
  await game.tap("前往");
  expect([game.top, world.part(Teams).all()[0]?.betLevel]).toEqual(["Match", BetLevel.Level1]);
  await game.tap("Match/back");
  expect(game.top).toBe("TabRoot");

  const played = { mode: "classic", betLevel: 1, won: false, rank: 2, coins: 0 } as const;
  // One game of each kind, lost and without coins, is enough for three of the five tasks.
  for (const matchType of [MatchType.Single, MatchType.Team, MatchType.Team3v3])
    world.report(uid, "played", { ...played, matchType, mates: [], opponents: [], companions: [] });
  world.part(FirstGames).of(uid).hasPractised = true;
  world.part(Clans).admit(world.part(Clans).get(1001)!, uid);
  // As after a game: the list holds the queue's turn, and its rewards must not wait for it to close.
  await game.finish(game.services.uiManager.openInQueue("NewbieTaskList"));
  // After each reward the list must be on top again, or the next claim could not be tapped.
  for (let task = 0; task < 5; task++) {
    expect(game.top).toBe("NewbieTaskList");
    await game.tap("领取");
    await game.tap("RewardAlert/receive");
  }
  await game.tap("NewbieTaskEndReward/receive");
  await game.tap("已领取");
  // A tap on the claimed end reward only explains itself and pays nothing more.
  expect([game.toasts.at(-1), game.me.coin]).toEqual(["您已领取奖励", 3600]);
  await game.tap("NewbieTaskList/close");
  expect([game.top, game.shows("Act/NewbieTask")]).toEqual(["TabRoot", false]);
});

// Each row names a view, its claim button and the popup that tells the reward.
test.each([
  ["NewbieTaskList", "领取", "RewardAlert"],
  ["NoviceTask", "step0/action", "RewardAlert"],
  ["ShareForCard", "milestone1/reward", "ActRewardPreviewer"],
] as const)("a reward of %s is announced though another view is opening", async (view, claim, popup) => {
  // The other two views need no newcomer; spreading false adds nothing to the options.
  const game = await play({ ...(view === "NewbieTaskList" && welcomedNewcomer), latency: 100 });
  winGames(game.world, game.uid, 1);
  bringNewcomers(game.world, game.uid, 1);
  await game.open(view);
  // The other view takes two seconds to open, so the claim is answered while it is still on its
  // way.
  game.faults.plan("/vip_api/get_vip_info", { delay: 2000 });
  await game.tap(claim, { settle: false });
  game.services.uiManager.open("Vip");
  await game.advance(4000);
  // The reward must lie above the other view, and must not have replaced it.
  expect([game.shows("Vip"), game.top]).toEqual([true, popup]);
});

// A hundred milliseconds into the folding the entry is still invisible. A tap elsewhere ends the
// movement, which must leave the entry at full opacity.
test("the list folds into its entry, which shows even when that is cut short", async () => {
  const game = await play(welcomedNewcomer);
  await game.open("NewbieTaskList", { animate: true });
  await game.tap("NewbieTaskList/close", { settle: false });
  await game.advance(100);
  expect([game.top, game.find("TabRoot").first<ActEntries>("ActEntries")!.newbieTaskNode.opacity]).toEqual([
    "NewbieTaskList",
    0,
  ]);
  await game.tapAt({ x: 10, y: 10 });
  expect([game.top, game.find("Act/NewbieTask").opacity]).toEqual(["TabRoot", 255]);
});

// The list has already folded when the screen becomes upright, so its thumbnail must move along
// with the entry and not keep its old place.
test("the folded list stays on its entry when the phone is turned", async () => {
  const game = await play(welcomedNewcomer);
  await game.open("NewbieTaskList", { animate: true });
  await game.tap("NewbieTaskList/close");
  await game.advance(1000);
  await game.turn([390, 844]);
  const [folded, entry] = ["NewbieTaskList/thumbnail", "Act/NewbieTask"].map((name) => game.find(name));
  expect(folded!.worldPosition).toEqual(entry!.worldPosition);
});

// With three newcomers all the tasks are earned. The reading of the backpack that follows the
// claim fails once, and the preview must open nevertheless.
test("share tasks are claimed once, even when the backpack cannot be read; others are previewed", async () => {
  const game = await play({ prepare: (world, { uid }) => bringNewcomers(world, uid, 3) });
  await game.tap("Act/swiper1");
  game.faults.plan("/prop/get_package", { refuse: { code: 500, msg: "太挤了" }, times: 1 });
  await game.tap("milestone3/reward");
  await game.until(() => game.top === "ActRewardPreviewer");
  // The server has the item, so what is shown was really given.
  expect(game.world.part(Wardrobes).of(game.uid).find(14008)).toBeDefined();
  await game.closePopups();
  await game.tap("milestone3/reward");
  // The second tap finds the task claimed and only previews it; the count of requests stays at
  // one.
  expect([game.top, game.asked("/task_api/recv_task_reward")]).toEqual(["ActRewardPreviewer", 1]);
  await game.closePopups();
  await game.tap("邀请记录");
  // A line stands between two invitees, so three of them need two.
  expect([game.findAll("invitee").length, game.findAll("SplitLine").length]).toEqual([3, 2]);
});
