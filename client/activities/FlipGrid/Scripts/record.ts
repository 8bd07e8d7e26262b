import type { ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";

export interface GridCell {
  grid_id: number;
  chip_id: number;
  is_open: boolean;
}

export interface GridRecord {
  /** Chances left. */
  lottery_count: number;
  /** Cells opened. */
  chip_num: number;
  grid_array: GridCell[];
  /** The tasks that give chances. */
  task_array_1: TaskItem[];
  /** The rewards of the three rows, then of the three columns. */
  task_array_2: TaskItem[];
  /** Seconds. From then on the finale can be taken, once. */
  enjoy_moon_start_time: number;
  enjoy_moon_end_time: number;
  have_enjoy_moon: boolean;
}

export type GridItem = ActivityItem & { special_act: GridRecord };

export interface Flip {
  grid_id: number;
  chip_id: number;
  /** All line rewards. */
  task_array: TaskItem[];
  reward_info: ActReward[];
}

// Neither names its activity: a season has one grid.
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/act_10_do_lottery": { answer: Flip };
    "/act_api/act_10_enjoy_moon": { answer: { reward_info: ActReward[] } };
  }
}
