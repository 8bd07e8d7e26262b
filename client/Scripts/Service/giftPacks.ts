import type { ActReward } from "./ActReward";

export interface RewardOption extends ActReward {
  /** Within its pack. */
  uniqueId: number;
}

export interface GiftPack {
  pack_config: {
    pack_id: number;
    goods_id: number;
    name: string;
    /** Yuan. */
    price: number;
    /** The badge: a web address, or the name of a picture in the shop's bundle. */
    discount: string;
    /** How many positions the buyer fills, each with one of `reward_array`. They count from 1. */
    reward_count: number;
    reward_array: RewardOption[];
    /** What every buyer gets. */
    reward: ActReward;
    max_count: number;
  };
  /** Position → `uniqueId`. */
  select_rewards: Record<number, number>;
  remain_count: number;
}

export interface GiftPackInfo {
  week_pack_info?: GiftPack[];
  time_limit_pack?: { start_time_sec: number; end_time_sec: number; pack_list?: GiftPack[] };
}

export function packsOf({ week_pack_info = [], time_limit_pack }: GiftPackInfo): GiftPack[] {
  return [...week_pack_info, ...(time_limit_pack?.pack_list ?? [])];
}

/** The goods id of the first-charge pack. */
export const GIFT_PACK_ID = 3006;

type Choosing = Pick<GiftPack, "pack_config" | "select_rewards">;

/** For each position its option. A choice that is no longer on offer is none. */
export function choicesOf({ pack_config, select_rewards }: Choosing): (RewardOption | undefined)[] {
  return Array.from({ length: pack_config.reward_count }, (_, index) =>
    pack_config.reward_array.find(({ uniqueId }) => uniqueId === select_rewards[index + 1]),
  );
}

/** What a purchase would give. */
export function contentOf(pack: Choosing): ActReward[] {
  return [pack.pack_config.reward, ...choicesOf(pack).filter((option) => !!option)];
}
