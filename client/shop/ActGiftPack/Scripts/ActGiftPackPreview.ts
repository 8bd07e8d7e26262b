import { component, Layout } from "engine";
import type { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { UIView } from "client/Scripts/UI2/UIView2";
import { kinds } from "./kinds";

/** What a pack has brought. */
@component("ActGiftPackPreview")
export class ActGiftPackPreview extends UIView<{ rewardList: ActReward[] }> {
  rewards!: ActRewardRow;

  override init({ rewardList }: { rewardList: ActReward[] }): void {
    this.rewards.node.need(Layout).gapX = rewardList.length > 3 ? 4 : 30;
    this.rewards.show(rewardList);
    // The purchase has been shown, so the check for outside payments must not report it again.
    const kind = this.route.name === kinds.limit.preview ? kinds.limit : kinds.week;
    StorageUtil.removeItem(kind.snapshotKey);
  }
}
