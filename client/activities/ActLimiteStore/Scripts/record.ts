import type { ActGoods, ActivityItem, TaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";

export const ACT_ID = 41;
/** The two frames that can be bound. */
export const LOTTERY_AVATAR = [3057, 3053];
/** The option for players who own both frames: return coins, which are rewards without a kind. */
export const COIN_OPTION = { id: 1, num: 10000 };
/** The id of the prize that has the "new" badge in the pool. */
export const NEW_PRIZE = 2143;
export const COINS_A_DRAW = 10;
export const DIAMONDS_A_DRAW = 10;

export interface RewardOption extends ActReward {
  /** The id that is sent to bind this option. */
  uniqueId: number;
}

export interface ReturnStore {
  resell_coin: number;
  total_lottery_count: number;
  /** Draws until the bound reward is certain. */
  remain_get_avatar_count: number;
  lottery_rewards: ActReward[];
  choose_rewards: RewardOption[];
  /** The bound reward. It is absent, or has the id 0, while none is bound. */
  cur_choose_reward?: RewardOption | undefined;
  /** Milestones of the count of draws. */
  lottery_task_array: (TaskItem & { condition?: number })[];
  resell_shop_array: ActGoods[];
}

export type StoreItem = ActivityItem & { special_act: ReturnStore };

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/act_resell_set_lottery_reward": {
      fields: { act_id: number; reward_id: number };
      answer: object;
    };
  }
}
