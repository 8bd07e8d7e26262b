/*
 * Checks that the screens follow the server's time, however wrong the phone's clock or zone may
 * be. The table `changes` stages moments at which something runs out or begins, and one test plays
 * them all: it opens the screen, lets four minutes pass without a tap, and compares the texts
 * before and after. The tests below it take cases with a story of their own, such as a phone that
 * sleeps, one whose clock is set during play, and one that is weeks slow.
 */
import { expect, test } from "vitest";
import { enterLobby } from "client/home/Secondary/Scripts/Challenge/testing";
import { GamePlayType, MatchType, MoneyTaskStatus, MonthlyCardType } from "client/Scripts/Service/Constant";
import { Wardrobes } from "server/economy/wardrobe";
import { stageClassic } from "server/features/classic/testing";
import { Clans } from "server/features/clans/clans";
import { stageRun } from "server/features/contests/testing";
import { Bounties } from "server/features/freeRewards/bountyRoutes";
import { Teams } from "server/features/match/teams";
import { Customers } from "server/features/orders/account";
import { LOOKED_AGAIN_MS, play, type PlayOptions, type TestGame } from "testing";

const [MINUTE_MS, HOUR_MS, DAY_MS] = [60_000, 3_600_000, 86_400_000];
const [SUNDAY, WEDNESDAY] = ["2026-03-08", "2026-03-04"];

/**
 * The options of `play` are part of a change, so the test can take out its own fields and hand on
 * the rest.
 */
interface Change extends PlayOptions {
  /**
   * Opens the screen that is then left alone until the change has come.
   */
  reach(game: TestGame): Promise<unknown>;
  /** Texts that the change takes away, and that it brings. */
  ends?: string;
  /**
   * Either text may be left out; the test then expects nothing of it.
   */
  begins?: string;
  /** The server pays by itself, and nothing tells of it. */
  isUntold?: boolean;
  /** Also when the phone's clock and zone are these. */
  phone: PlayOptions["phone"];
}

/** Each comes within four minutes, while the screen lies open. */
const changes: Record<string, Change> = {
  "the contests open": {
    date: `${WEDNESDAY}T19:58`,
    phone: { ahead: 2 * HOUR_MS, zone: -11 },
    reach: (game) => game.open("ChallengeListAlert"),
    ends: "暂无赛事开放中",
  },
  "the contests close over a lobby": {
    date: `${WEDNESDAY}T22:58`,
    phone: { ahead: -30 * MINUTE_MS },
    prepare: (world, { uid }) => stageRun(world, uid, MatchType.SingleChallenge, 1),
    reach: (game) => enterLobby(game, MatchType.SingleChallenge),
    ends: "开始匹配",
    begins: "挑战赛已结束",
  },
  "a dress runs out": {
    phone: { ahead: 26 * DAY_MS, zone: 5.5 },
    // The term is given in days: `3 / 24 / 60` is three minutes, which run out within the four
    // that the test waits.
    prepare: (world, { uid }) =>
      world
        .part(Wardrobes)
        .of(uid)
        .add(3003, 3 / 24 / 60),
    reach: (game) => game.open("Backpack"),
    ends: "剩1天",
  },
  "a monthly card pays again": {
    date: `${WEDNESDAY}T23:58`,
    phone: { ahead: 3 * MINUTE_MS, zone: 8 },
    // The card has been used today, two minutes before midnight, so only the new day can offer the
    // reward again.
    prepare(world, { uid }) {
      const { today } = world.calendar;
      world.part(Customers).of(uid).cards[MonthlyCardType.Normal] = { endDay: today + 9, lastCheckIn: today };
    },
    reach: (game) => game.open("MonthlyCardAlert"),
    ends: "今日已领",
    begins: "签到领奖",
  },
  "a message grows older": {
    phone: { ahead: -26 * DAY_MS },
    // The message is 12 minutes old at first and must read 16 after the four minutes, though the
    // phone is 26 days behind.
    reach: (game) => game.tap("TabBar/friend"),
    ends: "12分钟前",
    begins: "16分钟前",
  },
  "the week pays the clan's members": {
    isUntold: true,
    date: `${SUNDAY}T23:58`,
    phone: { ahead: -3 * MINUTE_MS, zone: -8 },
    prepare: (world, { uid }) => world.part(Clans).of(uid)!.addPower(uid, 500),
    reach: (game) => game.open("Store", { tab: "Team" }),
    ends: "800",
  },
  "the week brings another gift": {
    date: `${SUNDAY}T23:58`,
    phone: { ahead: 3 * MINUTE_MS, zone: -8 },
    reach: (game) => game.open("GiftPanel", { userInfo: { uid: 10_000_002 } }),
    ends: "气球",
  },
};

test.each(Object.entries(changes))("%s while the screen is open, on any phone", async (_, change) => {
  const { reach, ends, begins, isUntold, ...options } = change;
  const game = await play(options);
  await reach(game);
  // A text that is not given stays `undefined` here, and so it does in the expected pairs below,
  // which lets one comparison serve all the changes.
  const shows = () => [ends, begins].map((text) => text && game.texts().includes(text));
  expect(shows()).toEqual([ends && true, begins && false]);
  await game.advance(4 * MINUTE_MS);
  // Where nothing tells of the change, the client finds it only when it looks again, which takes
  // this much longer.
  if (isUntold) await game.advance(LOOKED_AGAIN_MS);
  expect(shows()).toEqual([ends && false, begins && true]);
});

test("a scene that runs out before the game begins does not dress its table", async () => {
  const beach = 4002;
  const game = await play({
    prepare(world, { uid }) {
      const wardrobe = world.part(Wardrobes).of(uid);
      wardrobe.add(beach, 3 / 24 / 60);
      wardrobe.putOn(beach);
    },
  });
  await game.tap("ModeZado");
  // The scene lasts three minutes and the game begins after four, so what was worn on entering the
  // mode no longer counts.
  await game.advance(4 * MINUTE_MS);
  stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => game.scene === "Game");
  expect(game.services.gameSceneUtil.isDefaultScene).toBe(true);
});

test("a frame that runs out leaves the seats of a lobby, the player's own and his mate's", async () => {
  const mate = 10_000_002;
  const game = await play({
    prepare(world, { uid }) {
      // Both wear the same frame for the same three minutes, so the lobby has to drop the player's
      // own and one that belongs to somebody else.
      for (const each of [uid, mate]) {
        const wardrobe = world.part(Wardrobes).of(each);
        wardrobe.add(3003, 3 / 24 / 60);
        wardrobe.putOn(3003);
      }
    },
  });
  const { tid } = game.world.part(Teams).create(mate, GamePlayType.Diru, MatchType.Team, 2);
  const { joinTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(joinTeam(tid));
  const frames = () => game.findAll("Match/avatarBoxNode").length;
  // Both frames have to be seen first, or the zero at the end would prove nothing.
  await game.until(() => frames() === 2);
  await game.advance(3 * MINUTE_MS + LOOKED_AGAIN_MS);
  expect(frames()).toBe(0);
});

test("a phone that has slept through the night shows the morning, and refuses an old invitation", async () => {
  const game = await play({ date: `${WEDNESDAY}T23:00` });
  await game.tap("TabBar/friend");
  const friend = await game.other(10_000_002);
  const { tid } = game.world.part(Teams).create(friend.uid, GamePlayType.Diru, MatchType.Team, 2);
  await friend.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
  await game.until("同意");
  // At 23:00 a message from 22:48 is 12 minutes old. After nine hours of sleep it is eight in the
  // morning, and the same message must read as yesterday's, while the invitation is gone.
  const shown = () => ["同意", "12分钟前", "昨天22:48"].map((text) => game.shows(text));
  expect(shown()).toEqual([true, true, false]);
  await game.sleep(9 * HOUR_MS);
  await game.advance(2000);
  expect(shown()).toEqual([false, false, true]);
});

test("a bounty that runs goes on when the phone's clock is set", async () => {
  const game = await play({
    prepare(world, { uid }) {
      // The server counts in seconds, so the hour is divided by 1000 before it is added.
      const expire_time = world.calendar.seconds + HOUR_MS / 1000;
      for (const task of world.part(Bounties).tasksOf(uid))
        Object.assign(task, { status: MoneyTaskStatus.Working, expire_time });
    },
  });
  await game.open("MoneyReward");
  // By the phone's new clock the bounty would have ended an hour ago; by the server's it has
  // almost an hour left.
  game.setClock({ ahead: 2 * HOUR_MS });
  await game.advance(10_000);
  expect(game.shows("挑战失败")).toBe(false);
});

// 26 days are 2,246,400,000 ms, more than the 2,147,483,647 that a timer can hold, and a longer
// wait fires at once. Reckoned by such a clock, a wait for the cards would turn into request after
// request.
test("a phone that is 26 days slow does not ask for the flip cards all the time", async () => {
  const time_point = new Date(`${WEDNESDAY}T15:10`).getTime() / 1000;
  const game = await play({
    phone: { ahead: -26 * DAY_MS },
    prepare: (_, { faults }) =>
      faults.answer("/user/get_home_status", { card_status: { in_point: true, time_point } }),
  });
  await game.tap("TabBar/find");
  // The dot is looked up before the time point, and the count is kept so that only later requests
  // are measured.
  const [before, asked] = [game.shows("FlipCard/dot"), game.asked("/user/get_home_status")];
  await game.advance(9 * MINUTE_MS);
  // It looks for changes by itself every few minutes.
  expect(game.asked("/user/get_home_status") - asked).toBeLessThanOrEqual(9);
  // This passes the time point, and the dot must then appear in spite of the slow clock.
  await game.advance(MINUTE_MS + 12_000);
  expect([before, game.shows("FlipCard/dot")]).toEqual([false, true]);
});
