/*
 * Runs the lunar new year's marks for a couple: the pair's total lights the signs one goal after
 * another, and ring tasks stand beside them. No sources are named here, so the points come from
 * whatever the base class uses by default.
 */
import type { LunarLoveRecord } from "client/activities/ActLunarYearLove/Scripts/ActLunarYearLove";
import {
  FINAL_TASK,
  RingTaskRewardConfig,
  SignTaskRewardConfig,
  TaskScoreThreshold,
} from "client/activities/ActLunarYearLove/Scripts/ActLunarYearLoveConfig";
import { Thresholds, type Entry } from "server/features/activities/mechanics";
import { Pair } from "./pair";
import { ringTasks } from "./ringTasks";

/**
 * One flat list, so a sign's position finds its goal. A sign past the end of the list takes the
 * last goal and lights together with the one before it.
 */
const goals = TaskScoreThreshold.flat();

/** All five marks are lit as soon as the last one is. */
const signs = SignTaskRewardConfig.map((reward, at) => ({
  id: at + 1,
  goal: goals[at] ?? goals.at(-1)!,
  desc: at === FINAL_TASK ? "点亮全部印记\n得永久限定卡牌" : `累计达到${goals[at]}心动值`,
  rewards: [reward],
}));

export class LunarLove extends Pair {
  private readonly signs = new Thresholds(this, () => this.total, signs);
  private readonly rings = ringTasks(this, ...RingTaskRewardConfig);

  constructor(entry: Entry) {
    super(entry, { name: "心动值", bond: "lovers", best: 99_999 });
  }

  record(): { special_act: LunarLoveRecord } {
    const tasks = { task_array_1: this.rings.records(), task_array_2: this.signs.records() };
    return { special_act: { ...this.standing(), ...tasks } };
  }
}
