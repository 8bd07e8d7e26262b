import { component, type Label } from "engine";
import { ShiningTask } from "client/activities/Activity/Scripts/Task/ShiningTask";
import { ActRewardPreviewer, type RewardPreview } from "client/Common/Scripts/Reward/ActRewardPreviewer";
import { TaskState } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

/** One of a tier's two boxes. A tap claims it, or shows what is in it. */
@component("ActLunarYearLoveSignBox")
export class SignBox extends ShiningTask {
  threshold = 0;

  override async onTaskClick(): Promise<void> {
    const { state, reward_array: rewardArray = [] } = this.taskData;
    const preview = { rewardArray, taskState: TaskState.UNFINISHED };
    if (state === TaskState.FINISHED) await super.onTaskClick();
    else if (state === TaskState.CLAIMED) await uiManager.open(this.rewardPreviewer, preview);
    else await uiManager.open(UI.ActLunarYearLoveBoxPreview, { ...preview, threshold: this.threshold });
  }
}

interface BoxPreview extends RewardPreview {
  threshold?: number;
}

/** What is in a box that is still locked, and what it takes. */
@component("ActLunarYearLoveBoxPreview")
export class ActLunarYearLoveBoxPreview extends ActRewardPreviewer<BoxPreview> {
  thresholdLabel!: Label;

  override init({ threshold = 0, ...preview }: BoxPreview): unknown {
    this.thresholdLabel.text = `累计达到${threshold}心动值可领取该礼盒`;
    return super.init(preview);
  }
}
