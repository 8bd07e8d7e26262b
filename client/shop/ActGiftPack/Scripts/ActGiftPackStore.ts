import { ApiAct } from "client/Scripts/Service/ApiAct";
import { ApiError } from "client/Scripts/Service/ApiError";
import type { GiftPack, GiftPackInfo, RewardOption } from "client/Scripts/Service/giftPacks";
import type { Result } from "client/Scripts/Service/http";
import { isBeingOrdered } from "client/Scripts/Utils/purchase/orders";
import { granted } from "client/Scripts/ZozAdaptor/showRefusal";

/** Lists and cards show these very records, so a change here is seen by all of them. */
class ActGiftPackStore {
  packList: GiftPack[] = [];

  async getPackList(): Promise<Result<GiftPackInfo>> {
    const [error, info] = await ApiAct.getGiftPackInfo();
    if (error) return [error.message ? error : new ApiError(error.code, "获取礼包数据失败"), null];
    this.packList = packsOf(info);
    return [null, info];
  }

  /** Brings a pack up to date: a choice whose answer was lost may have been made. False after a refusal. */
  async refresh(pack: GiftPack): Promise<boolean> {
    const info = await granted(ApiAct.getGiftPackInfo());
    const { pack_id } = pack.pack_config;
    if (info) Object.assign(pack, findPack(packsOf(info), pack_id));
    return !!info;
  }

  getPackRewardOptions(packId: number): RewardOption[] {
    return this.find(packId)?.pack_config.reward_array ?? [];
  }

  isBeingOrdered(packId: number): boolean {
    const pack = this.find(packId);
    return !!pack && isBeingOrdered(pack.pack_config.goods_id);
  }

  updatePackSelectReward(packId: number, position: number, uniqueId: number): void {
    const pack = this.find(packId);
    if (pack) pack.select_rewards[position] = uniqueId;
  }

  updateRemainCount(packId: number, count: number): void {
    const pack = this.find(packId);
    if (pack) pack.remain_count = count;
  }

  private find(packId: number): GiftPack | undefined {
    return findPack(this.packList, packId);
  }
}

function packsOf({ week_pack_info = [], time_limit_pack }: GiftPackInfo): GiftPack[] {
  return [...week_pack_info, ...(time_limit_pack?.pack_list ?? [])];
}

function findPack(packs: GiftPack[], packId: number): GiftPack | undefined {
  return packs.find(({ pack_config }) => pack_config.pack_id === packId);
}

export const actGiftPackStore = new ActGiftPackStore();
