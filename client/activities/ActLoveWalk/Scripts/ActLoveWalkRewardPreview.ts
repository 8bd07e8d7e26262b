import { component, type Node, type NodeEvent, type Sprite } from "engine";
import { ActRewardPopup } from "client/activities/Activity/Scripts/ActRewardPopup";
import { playRewardSound } from "client/activities/Activity/Scripts/announce";
import { previewReward } from "client/Common/Scripts/Reward/ActCustomRewardItem";
import type { ShownReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { events } from "./ActLoveWalkConfig";

interface Preview {
  rewardArray: ShownReward[];
  taskState: TaskState;
  /** Chooses the title: an event's id, or 0 for a gift. */
  taskId: number;
  noTap?: boolean;
}

/** What an event or a task gives, or has just given. */
@component("ActLoveWalkRewardPreview")
export class ActLoveWalkRewardPreview extends ActRewardPopup<Preview> {
  title!: Sprite;
  /** The button and the rays. */
  whenReceived: Node[] = [];
  /** The y of the row of rewards while no button stands under it. */
  previewY = 0;

  override init({ rewardArray, taskState, taskId, noTap }: Preview): void {
    const isReceived = taskState === TaskState.FINISHED;
    const fallback = isReceived ? "default_get" : "default_unget";
    const title = taskId >= 0 && taskId <= events.length ? taskId : fallback;
    AssetUtil.setSpriteFrame(this.title, `Texture/reward_title_${title}`, "ActLoveWalk");
    this.show(rewardArray);
    for (const node of this.whenReceived) node.active = isReceived;
    if (isReceived) playRewardSound();
    else this.row.node.y = this.previewY;
    if (!noTap)
      this.listen(this.node, "RewardClick", ({ data }: NodeEvent<ShownReward>) => previewReward(data));
  }
}
