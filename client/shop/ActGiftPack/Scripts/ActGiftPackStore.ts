import { ApiAct } from "client/Scripts/Service/ApiAct";
import { ApiError } from "client/Scripts/Service/ApiError";
import {
  packsOf,
  type GiftPack,
  type GiftPackInfo,
  type RewardOption,
} from "client/Scripts/Service/giftPacks";
import type { Result } from "client/Scripts/Service/http";
import { granted } from "client/Scripts/Utils/carriedOut";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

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
    const info = await granted(withSpinner(ApiAct.getGiftPackInfo(), 0));
    const { pack_id } = pack.pack_config;
    if (info) Object.assign(pack, findPack(packsOf(info), pack_id));
    return !!info;
  }

  /** Whether the server has this choice. */
  async hasChosen(packId: number, position: number, uniqueId: number): Promise<boolean> {
    const pack = this.find(packId);
    return !!pack && (await this.refresh(pack)) && pack.select_rewards[position] === uniqueId;
  }

  getPackRewardOptions(packId: number): RewardOption[] {
    return this.find(packId)?.pack_config.reward_array ?? [];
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

function findPack(packs: GiftPack[], packId: number): GiftPack | undefined {
  return packs.find(({ pack_config }) => pack_config.pack_id === packId);
}

export const actGiftPackStore = new ActGiftPackStore();
