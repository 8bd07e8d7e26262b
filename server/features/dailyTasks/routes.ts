/*
 * Counts what players do each day and lets them claim a reward once a goal is met. Game events
 * reach the listeners, which raise the day's counts; the info route turns those counts into
 * statuses, and the claim route pays out. A task pays goods and also points, which add up in the
 * weekly record and open the stages. Counts and claimed tasks last for the day, points and claimed
 * stages for the week, so the two are kept in separate records.
 */
import {
  DailyClaim,
  DailyRewardKind,
  DailyStatus,
  DailyTaskId,
  type DailyReward,
} from "client/Scripts/Service/dailyRewards";
import { goods, grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import type { Listeners } from "server/progress";
import type { World } from "server/world";

const { Coin, Key, Diamond, Point } = DailyRewardKind;

/** What can be claimed once its goal is reached: a task, or a stage of the week. */
interface Goal {
  id: number;
  goal: number;
  rewards: DailyReward[];
}

function task(
  id: DailyTaskId,
  desc: string,
  goal: number,
  type: DailyRewardKind,
  num: number,
  points: number,
) {
  return {
    id,
    desc,
    goal,
    rewards: [
      { type, num },
      { type: Point, num: points },
    ],
  };
}

/**
 * All nine tasks together give 140 points a day. Four full days make 560, so the last stage at 600
 * needs a fifth.
 */
const TASKS = [
  task(DailyTaskId.PlayOne, "完成1局游戏", 1, Coin, 100, 10),
  task(DailyTaskId.PlayMany, "完成5局游戏", 5, Coin, 300, 20),
  task(DailyTaskId.Win, "赢得2局游戏", 2, Key, 1, 20),
  task(DailyTaskId.PlayInTeam, "完成2局组队赛", 2, Coin, 200, 15),
  task(DailyTaskId.WinCoins, "累计赢得500金币", 500, Diamond, 2, 15),
  task(DailyTaskId.WatchVideo, "观看1次视频", 1, Coin, 150, 10),
  task(DailyTaskId.Share, "分享给好友并被点开", 1, Coin, 150, 10),
  task(DailyTaskId.Recharge, "在商城充值1次", 1, Key, 3, 30),
  task(DailyTaskId.SendGift, "送出1个礼物", 1, Coin, 100, 10),
];

/**
 * The points double as the id, so a client claims the stage at 150 by sending 150 as its
 * `receive_id`.
 */
const stage = (points: number, type: DailyRewardKind, num: number): Goal => ({
  id: points,
  goal: points,
  rewards: [{ type, num }],
});

const STAGES = [
  stage(60, Coin, 300),
  stage(150, Key, 2),
  stage(280, Coin, 800),
  stage(420, Key, 5),
  stage(600, Diamond, 30),
];

export class DailyProgress extends PerPlayer<{ counts: Map<DailyTaskId, number>; claimed: Set<number> }> {
  protected override readonly lasts = "today";

  protected create() {
    return { counts: new Map<DailyTaskId, number>(), claimed: new Set<number>() };
  }
}

export class WeeklyPoints extends PerPlayer<{ total: number; claimed: Set<number> }> {
  protected override readonly lasts = "week";

  protected create() {
    return { total: 0, claimed: new Set<number>() };
  }
}

/**
 * Claimed is tested first because the count stays at or above the goal after a claim; otherwise
 * the reward would show as claimable again.
 */
function statusOf({ id, goal }: Goal, count: number, claimed: ReadonlySet<number>): DailyStatus {
  if (claimed.has(id)) return DailyStatus.Claimed;
  return count >= goal ? DailyStatus.Claimable : DailyStatus.Open;
}

/**
 * Points are no goods of the economy: they go to the weekly total, where they count towards the
 * stages. They must branch off first, as the lookup below has no entry for them.
 */
function give(world: World, uid: number, { type, num }: DailyReward): void {
  if (type === Point) world.part(WeeklyPoints).of(uid).total += num;
  else grant(world, uid, { [Coin]: goods.coins, [Key]: goods.keys, [Diamond]: goods.diamonds }[type](num));
}

export const routes: Routes = {
  "/user/daily_task_info": ({ world, uid }) => {
    const [day, week] = [world.part(DailyProgress).of(uid), world.part(WeeklyPoints).of(uid)];
    const stages = STAGES.map((one) => ({
      points: one.goal,
      status: statusOf(one, week.total, week.claimed),
      reward: one.rewards,
    }));
    const tasks = TASKS.map((one) => {
      // Counts run on past the goal, so they are capped for display: 7 games show as 5 of 5. The
      // cap doesn't change the status, which only asks whether the goal is reached.
      const cur = Math.min(day.counts.get(one.id) ?? 0, one.goal);
      const status = statusOf(one, cur, day.claimed);
      return {
        task_id: one.id,
        desc: one.desc,
        progress: { cur, total: one.goal },
        rewards: one.rewards,
        status,
      };
    });
    return { daily_task_info: { week_points: { total: week.total, stage: stages }, task: tasks } };
  },

  "/user/receive_daily_task": ({ world, uid, fields }) => {
    const [day, week] = [world.part(DailyProgress).of(uid), world.part(WeeklyPoints).of(uid)];
    const id = fields.whole("receive_id");
    const [goals, count, claimed]: [Goal[], number, Set<number>] =
      fields.whole("receive_type") === DailyClaim.Stage
        ? [STAGES, week.total, week.claimed]
        : [TASKS, day.counts.get(id) ?? 0, day.claimed];
    // An unknown id finds no goal and is refused just like one that is still open or already
    // claimed.
    const goal = goals.find((one) => one.id === id);
    if (!goal || statusOf(goal, count, claimed) !== DailyStatus.Claimable)
      throw new Refusal(500, "奖励不可领取");
    // Marked before anything is given, so that a repeated request for the same id is refused.
    claimed.add(id);
    for (const reward of goal.rewards) give(world, uid, reward);
    return {};
  },
};

function advance({ world, uid }: { world: World; uid: number }, id: DailyTaskId, by = 1): void {
  const { counts } = world.part(DailyProgress).of(uid);
  counts.set(id, (counts.get(id) ?? 0) + by);
}

export const listeners: Listeners = {
  played(game) {
    advance(game, DailyTaskId.PlayOne);
    advance(game, DailyTaskId.PlayMany);
    if (game.won) advance(game, DailyTaskId.Win);
    if (game.mates.length) advance(game, DailyTaskId.PlayInTeam);
    // Adds the amount won instead of 1: wins of 180 and 350 coins make 530 and pass the goal of
    // 500. A loss takes nothing off.
    if (game.coins > 0) advance(game, DailyTaskId.WinCoins, game.coins);
  },
  watchedVideo: (deed) => advance(deed, DailyTaskId.WatchVideo),
  linkFollowed: (deed) => advance(deed, DailyTaskId.Share),
  paid: (deed) => advance(deed, DailyTaskId.Recharge),
  sentGift: (deed) => advance(deed, DailyTaskId.SendGift),
};
