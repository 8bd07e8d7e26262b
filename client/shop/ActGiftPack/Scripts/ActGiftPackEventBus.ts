import { Events } from "engine";
import type { RewardOption } from "client/Scripts/Service/giftPacks";

export const ActGiftPackEventType = {
  CHANGE_REWARD: "change_reward",
  /** After each attempt on iOS, where the payment may go on outside the game. */
  BUY_GIFT_PACK: "buy_gift_pack",
} as const;

export const ActGiftPackEventBus = new Events<{
  [ActGiftPackEventType.CHANGE_REWARD]: [{ pack_id: number; position: number; rewardData: RewardOption }];
  [ActGiftPackEventType.BUY_GIFT_PACK]: [];
}>();
