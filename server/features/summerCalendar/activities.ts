/*
 * Runs the summer check-in for one player. Each day has one task out of a rotation of three, and
 * doing it marks the day and enters the player in that day's lucky draw. The set of marked days is
 * the only progress kept here: the daily reward and the milestones both measure it instead of
 * counting for themselves.
 */
import {
  DailyTask,
  getTaskDesc,
  taskCheckinConfig,
} from "client/activities/ActCoinSummer/Scripts/ActCoinSummerRewardConfig";
import type { SummerStanding } from "client/activities/ActCoinSummer/Scripts/records";
import { DAY_SECONDS } from "server/calendar";
import { goods } from "server/economy";
import {
  Entrant,
  Programme,
  Thresholds,
  type Activity,
  type Entry,
} from "server/features/activities/mechanics";
import { LuckyDraws } from "./luckyDraws";

const ROTATION = [DailyTask.Classic, DailyTask.DiziVive, DailyTask.NewFriend];
/**
 * The milestones' ids count up from here: 101, 102 and so on.
 */
const FIRST_MILESTONE = 101;

export class SummerCalendar extends Entrant {
  /** The activity's days on which the task was done. */
  readonly days = new Set<number>();
  private readonly programme = this.world.part(Programme);
  /**
   * One threshold for each task. It measures 1 only if its task is today's and today is marked, so
   * the others stand at 0 and a new day begins at 0 again.
   */
  private readonly daily = ROTATION.map((id) => {
    const isDone = () => Number(id === this.todaysTask && this.days.has(this.programme.day));
    return new Thresholds(this, isDone, [
      { id, desc: getTaskDesc(id), daily: true, rewards: [goods.coins(50)] },
    ]);
  });
  private readonly milestones = new Thresholds(
    this,
    () => this.days.size,
    taskCheckinConfig.map(({ checkIns, reward }, at) => ({
      id: FIRST_MILESTONE + at,
      goal: checkIns,
      rewards: [reward],
    })),
  );

  constructor(entry: Entry) {
    super(entry);
    this.on("played", ({ mode }) => {
      if (mode === "classic") this.did(DailyTask.Classic);
      if (mode === "diziVive") this.did(DailyTask.DiziVive);
    });
    this.on("befriended", () => this.did(DailyTask.NewFriend));
  }

  /**
   * The index into `daily` holds because that list is built from ROTATION in the same order.
   * Marked days 1 and 3 become { 1: 1, 3: 1 } in clock_info.
   */
  record() {
    const { period, firstDay, lastDay } = this.programme;
    const special_act: SummerStanding = {
      today_task_info: this.daily[ROTATION.indexOf(this.todaysTask)]!.records()[0]!,
      clock_info: Object.fromEntries([...this.days].map((day) => [day, 1])),
      task_array: this.milestones.records(),
      user_clock_count: this.days.size,
      total_clock_count: lastDay - firstDay + 1,
    };
    // The page counts its days from noon.
    return { start_time_sec: period.start_time_sec + DAY_SECONDS / 2, special_act };
  }

  /**
   * The remainder picks the task: days 1 and 4 both leave 1 and give DiziVive, day 3 leaves 0 and
   * gives Classic.
   */
  private get todaysTask(): DailyTask {
    return ROTATION[this.programme.day % ROTATION.length]!;
  }

  private did(task: DailyTask): void {
    const { day } = this.programme;
    // LuckyDraws.enter does not look for duplicates, so this check is what keeps a second game on
    // the same day from entering the player twice.
    if (task !== this.todaysTask || this.days.has(day)) return;
    this.days.add(day);
    this.world.part(LuckyDraws).enter(day, this.uid);
  }
}

export const activities: Activity[] = [
  { id: 21, name: "夏日打卡", season: "summer", join: (entry) => new SummerCalendar(entry) },
];
