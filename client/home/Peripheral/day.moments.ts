/*
 * Sets up the scenes in which the daily and newbie views are pictured. An entry brings the world
 * into a telling state, such as a half-filled track or a claimed stage, and opens its view; a
 * scene with several stages takes its own pictures on the way.
 */
import { DailyRewardKind } from "client/Scripts/Service/dailyRewards";
import { winGames } from "server/features/activities/testing";
import { WeeklyPoints } from "server/features/dailyTasks/routes";
import { welcomedNewcomer } from "server/features/newbieTasks/testing";
import { bringNewcomers } from "server/features/referrals/testing";
import { scriptedAds } from "testing/ads";
import { moments } from "testing/moments";

/**
 * The check-in prompts by itself in this state, so there is nothing left to run.
 */
export default moments({
  CheckIn: { isCheckInDue: true, upTo: "greeted", run() {} },
  "CheckIn for a video": { isCheckInDue: true, upTo: "greeted", host: scriptedAds().host, run() {} },
  async DailyTask(game) {
    winGames(game.world, game.uid, 3);
    // 320 points with the stage at 60 already claimed show claimed and unclaimed stages side by
    // side.
    Object.assign(game.world.part(WeeklyPoints).of(game.uid), { total: 320, claimed: new Set([60]) });
    await game.tap("任务");
  },
  DailyTaskReward: (game) =>
    game.open("DailyTaskReward", {
      reward: [
        { type: DailyRewardKind.Coin, num: 300 },
        { type: DailyRewardKind.Point, num: 20 },
      ],
    }),
  async NoviceTask(game) {
    winGames(game.world, game.uid, 1);
    await game.open("NoviceTask");
  },
  NewbieTaskList: {
    ...welcomedNewcomer,
    // Two pictures of one view: open, and folded a second after closing, when the movement is
    // over.
    async run(game, picture) {
      winGames(game.world, game.uid, 1);
      await game.open("NewbieTaskList", { animate: true });
      await picture("open");
      await game.tap("NewbieTaskList/close");
      await game.advance(1000);
      await picture("folded");
    },
  },
  ReturnTaskList: { ...welcomedNewcomer, run: (game) => game.open("ReturnTaskList") },
  NewbieTaskEndReward: (game) => game.open("NewbieTaskEndReward"),
  // Two newcomers out of three leave one reward still ahead.
  async ShareForCard(game) {
    bringNewcomers(game.world, game.uid, 2);
    await game.open("ShareForCard");
  },
  async ShareRecords(game) {
    bringNewcomers(game.world, game.uid, 3);
    await game.open("ShareRecords");
  },
  "ShareRecords empty": (game) => game.open("ShareRecords"),
});
