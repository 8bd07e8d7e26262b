/*
 * Keeps a player's pass for the month: its points, the level that follows from them, and what has
 * been taken. Task progress lives outside the pass, in one sheet for the day and one for the week,
 * and Pass joins these with the month's edition into the records that clients see. Claiming checks
 * those same records, so what is shown as finished is what can be taken. Points from claims go
 * through the week's cap before they reach addPoints, while bought points go there directly.
 */
import {
  BattlePassStage,
  isUnlocked,
  seasonCap,
  standingOf,
  WEEK_CAP,
  type BattlePassInfo,
  type PassTask,
  type RewardTaskItem,
  type TaskItem,
} from "client/Scripts/BundleScripts/BattlePass/record";
import { isPoints, type ActReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { grant } from "server/economy";
import { Refusal } from "server/feature";
import { taskState } from "server/features/activities/mechanics/taskState";
import { Programme } from "server/features/activities/programme";
import { PerPlayer } from "server/perPlayer";
import type { World } from "server/world";
import { cellsOf, dailyTasks, editionOf, MAX_LEVEL, plusRewardsOf, weeklyTasks, type Task } from "./editions";

/** The home page shows the pass in place of the daily tasks, so one season is left to those. */
export function isPassOpen(world: World): boolean {
  const { season } = world.part(Programme);
  return !!season && season !== "may";
}

/** What a player has done and taken in one day or week. */
class Sheet {
  /**
   * Counts may run past a task's goal; taskRecord cuts them when it shows them.
   */
  readonly progress = new Map<PassTask, number>();
  readonly claimed = new Set<number>();
  /**
   * Points earned in the period. The cap reads them from the week's sheet, even when a daily task
   * gave them.
   */
  points = 0;
}

class Days extends PerPlayer<Sheet> {
  protected override readonly lasts = "today";
  protected create = () => new Sheet();
}

class Weeks extends PerPlayer<Sheet> {
  protected override readonly lasts = "week";
  protected create = () => new Sheet();
}

export class Passes extends PerPlayer<Pass> {
  protected override readonly lasts = "month";
  protected create = (uid: number) => new Pass(this.world, uid);
}

/** One player's pass of this month. Level cells go by their level, tasks by their ids. */
export class Pass {
  score = 0;
  stage = BattlePassStage.Normal;
  private readonly claimedLevels = new Set<number>();
  /** The calendar's running number. */
  private readonly month: number;

  constructor(
    private readonly world: World,
    private readonly uid: number,
  ) {
    // Fixed at creation, so the id, the edition and the dates of a pass stay those of one month
    // even if the calendar moves on while it is held.
    this.month = world.calendar.month;
  }

  /** 202603 for March 2026. */
  get id(): number {
    // March 2026 has the running number 2026 * 12 + 2 = 24314. Dividing by 12 gives 2026, the
    // remainder is 2, and the months count from 0, hence the + 1.
    return Math.floor(this.month / 12) * 100 + (this.month % 12) + 1;
  }

  /**
   * Worked out from the score each time, so the two cannot disagree.
   */
  get level(): number {
    return standingOf({ score: this.score, max_level: MAX_LEVEL }).level;
  }

  record(): BattlePassInfo {
    const { calendar } = this.world;
    return {
      act_id: this.id,
      day_task_array: dailyTasks.map((task) => this.taskRecord(task)),
      week_task_array: weeklyTasks.map((task) => this.taskRecord(task)),
      reward_array: this.cells(),
      plus_reward: plusRewardsOf(this.edition),
      res_url: `/files/pass/${this.edition.skin}.zip`,
      start_time_sec: calendar.startOfMonth(this.month),
      end_time_sec: calendar.startOfMonth(this.month + 1),
      score: this.score,
      stage: this.stage,
      week_score: this.week.points,
      max_level: MAX_LEVEL,
    };
  }

  advance(taskId: PassTask, by = 1): void {
    const { progress } = this.sheetOf(taskId);
    progress.set(taskId, (progress.get(taskId) ?? 0) + by);
  }

  /**
   * Takes the id of a level cell or of a task. Cells are searched first, so a task whose id equals
   * a level from 1 to 30 could not be reached here.
   */
  claim(taskId: number): void {
    const cell = this.cells().find(({ task_id }) => task_id === taskId);
    const wanted = cell ?? this.tasks().find(({ task_id }) => task_id === taskId);
    if (!wanted) throw new Refusal(500, "任务不存在");
    if (wanted.state === TaskState.CLAIMED) throw new Refusal(500, "奖励已领取");
    if (wanted.state === TaskState.UNFINISHED) throw new Refusal(500, "未达到领取条件");
    // Marked as claimed in the place that the state is read from: the pass for a level, the day's
    // or week's sheet for a task. A second claim then finds CLAIMED and is refused.
    (cell ? this.claimedLevels : this.sheetOf(taskId).claimed).add(taskId);
    // The goods are granted in full; the cap cuts the points alone. With room for 20 left in the
    // week, a task worth 50 adds 20 to both the week and the score.
    const earned = Math.min(this.give(wanted.reward_array), WEEK_CAP - this.week.points);
    this.week.points += earned;
    this.addPoints(earned);
  }

  claimTasks(): void {
    // The list is settled before the first claim. Each id then goes through claim, so the room
    // left under the week's cap shrinks from one task to the next.
    const finished = this.tasks().filter(({ state }) => state === TaskState.FINISHED);
    if (!finished.length) throw new Refusal(500, "暂无可领取的奖励");
    for (const { task_id } of finished) this.claim(task_id);
  }

  unlock(stage: BattlePassStage): void {
    this.stage = stage;
    // The Plus stage also brings its frame and 1000 points at once. They go straight to addPoints,
    // so the week's cap leaves them whole.
    if (stage === BattlePassStage.Plus) this.addPoints(this.give(plusRewardsOf(this.edition)));
  }

  /** Points that were paid for do not count against the week's cap. */
  addPoints(points: number): void {
    // The score stops at the season's cap, and points beyond it are dropped.
    this.score = Math.min(this.score + points, seasonCap(MAX_LEVEL));
  }

  /** Grants the goods, and answers the points among them. */
  private give(rewards: readonly ActReward[]): number {
    grant(this.world, this.uid, ...rewards.filter((reward) => !isPoints(reward)));
    // Reads the first points entry and no further, so a list of rewards may hold one at most. A
    // list without points answers 0.
    return rewards.find(isPoints)?.num ?? 0;
  }

  private cells(): RewardTaskItem[] {
    return cellsOf(this.edition).map(({ stage, reward }, index) => {
      const level = index + 1;
      // Reaching the level is enough for a normal cell. A special one also needs the pass to be
      // unlocked, so unlocking late makes the special cells of levels already reached claimable.
      const isDue = level <= this.level && (stage === BattlePassStage.Normal || isUnlocked(this));
      const state = taskState(isDue, this.claimedLevels.has(level));
      return { task_id: level, token_level: level, stage, state, reward_array: [reward] };
    });
  }

  private tasks(): TaskItem[] {
    return [...dailyTasks, ...weeklyTasks].map((task) => this.taskRecord(task));
  }

  private taskRecord({ id, desc, goal, rewards }: Task): TaskItem {
    const { progress, claimed } = this.sheetOf(id);
    // Cut to the goal, so 5 games out of 3 show as (3/3) and still equal the goal below. A goal of
    // 0 gives 0 === 0, which is finished without any progress.
    const done = Math.min(goal, progress.get(id) ?? 0);
    return {
      task_id: id,
      desc: goal ? `${desc} (${done}/${goal})` : desc,
      state: taskState(done === goal, claimed.has(id)),
      reward_array: rewards,
      condition: goal,
    };
  }

  private sheetOf(taskId: PassTask): Sheet {
    // An id that is not among the daily tasks falls to the week's sheet.
    return dailyTasks.some(({ id }) => id === taskId) ? this.world.part(Days).of(this.uid) : this.week;
  }

  private get week(): Sheet {
    // Looked up at each use and not kept in a field, because the pass outlives the week.
    return this.world.part(Weeks).of(this.uid);
  }

  private get edition() {
    return editionOf(this.month);
  }
}
