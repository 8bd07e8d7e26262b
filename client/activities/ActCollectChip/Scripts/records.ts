/*
 * Describes the data of the chip activity: the activity item carries a standing with cats, tasks,
 * prizes and chances.
 */
import type { ActivityItem, CombineTaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";

export interface Chip {
  id: number;
  name: string;
  img: string;
  count?: number;
}

export interface ChipPrize extends ActReward {
  /** Above 0 once it is won. */
  receive_count?: number;
}

export interface ChipStanding {
  /**
   * The lists may be absent, which is why CollectChip draws with empty ones as defaults.
   */
  chip_array?: Chip[];
  task_array?: CombineTaskItem[];
  /** In the order of the wheel. */
  lottery_rewards?: ChipPrize[];
  lottery_count?: number;
}

export type ChipRecord = ActivityItem<ChipStanding>;

/**
 * Merges the route into the shared table. Its answer is typed as a plain ActivityItem, so
 * CollectChip casts it to ChipRecord.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/combine_chip": { fields: { act_id: number }; answer: { act_info: ActivityItem } };
  }
}
