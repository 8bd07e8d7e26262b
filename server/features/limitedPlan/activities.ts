/*
 * Runs a plan of six daily tasks and adds extra charm for certain gifts, up to a limit that
 * depends on the VIP level. The task picked by the season's day drives the record, the dot and the
 * claim alike, so other days' tasks can be neither seen nor claimed here.
 */
import type { LimitedPlan } from "client/activities/ActLunarYearLimit/Scripts/ActLunarYearLimit";
import {
  DOUBLED_GIFTS,
  doubledCharmLimit,
  LIMIT_DAYS,
} from "client/activities/ActLunarYearLimit/Scripts/days";
import { TaskState } from "client/Scripts/Service/Constant";
import { Refusal } from "server/feature";
import {
  Entrant,
  gameTask,
  Programme,
  signInTask,
  Tally,
  Tasks,
  type Activity,
  type Entry,
  type Task,
} from "server/features/activities/mechanics";

/** The season begins on the first limited day, so a task's id is its day of the season. */
const tasks: Task[] = [
  gameTask(1, "classic"),
  signInTask(2),
  gameTask(3, "diziVive"),
  gameTask(4, "classic"),
  gameTask(5, "rodUro"),
  gameTask(6, "classic"),
].map((task, at) => ({
  ...task,
  desc: task.desc!.replace("每日", "今日"),
  rewards: [LIMIT_DAYS[at]!.reward],
}));

class Plan extends Entrant {
  private readonly tasks = new Tasks(this, tasks);
  /**
   * No event feeds this tally; the gift handler below raises it by hand.
   */
  private readonly doubled = new Tally(this, {}, true);

  constructor(entry: Entry) {
    super(entry);
    this.on("receivedGift", ({ giftId, charm }) => {
      if (!DOUBLED_GIFTS.includes(giftId)) return;
      const player = this.world.players.get(this.uid);
      // With a limit of 100 and 80 already added, a gift of 50 charm brings 20 extra.
      const extra = Math.min(charm, doubledCharmLimit(player.vip_level) - this.doubled.value);
      this.doubled.value += extra;
      player.charm += extra;
    });
  }

  record(): { special_act: LimitedPlan } {
    return { special_act: { flower: this.doubled.value, task_info: this.today } };
  }

  override get dots(): number {
    return Number(this.today?.state === TaskState.FINISHED);
  }

  /**
   * Once there is no task for today, any id is refused.
   */
  override claim(taskId: number) {
    if (taskId !== this.today?.task_id) throw new Refusal(500, "不是今日的任务");
    return super.claim(taskId);
  }

  /**
   * Day 1 reads index 0; a day outside the plan gives undefined, which the callers allow for.
   */
  private get today() {
    return this.tasks.records()[this.world.part(Programme).day - 1];
  }
}

export const activities: Activity[] = [
  { id: 52, name: "限定企划", season: "lunarYear", join: (entry) => new Plan(entry) },
];
