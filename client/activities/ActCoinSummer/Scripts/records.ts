import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";

export interface SummerStanding {
  today_task_info: TaskItem;
  /** Not 0 for the activity's days, from 1, on which the player checked in. */
  clock_info: Record<string, number>;
  task_array: TaskItem[];
  user_clock_count: number;
  /** The activity's days. */
  total_clock_count: number;
}

/** It starts at noon of its first day. */
export type SummerRecord = ActivityItem<SummerStanding>;

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/get_lottery_result": { fields: { index: number }; answer: { result_array?: number[] } };
  }
}
