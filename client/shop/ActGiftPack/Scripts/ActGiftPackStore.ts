import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { GiftPack, RewardOption } from "client/Scripts/Service/giftPacks";

/** Lists and cards show these very records, so a change here is seen by all of them. */
class ActGiftPackStore {
  packList: GiftPack[] = [];

  async getPackList() {
    const result = await ApiAct.getGiftPackInfo();
    const [, info] = result;
    this.packList = [...(info?.week_pack_info ?? []), ...(info?.time_limit_pack?.pack_list ?? [])];
    return result;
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
    return this.packList.find(({ pack_config }) => pack_config.pack_id === packId);
  }
}

export const actGiftPackStore = new ActGiftPackStore();
