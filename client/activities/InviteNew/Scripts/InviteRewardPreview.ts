/*
 * Claims rewards of the activity and announces them. The bags, boxes and milestones all go through
 * `receiveInviteReward`, which asks the server and, once granted, queues the popup of this class.
 * `formatRewardNum` words the amount, both in the popup and in the milestones' cells.
 */
import { component, type Label } from "engine";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { ApiInviteNew } from "client/Scripts/Service/ApiInviteNew";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";
import { granted } from "client/Scripts/Utils/carriedOut";
import { PropUtil } from "client/Scripts/Utils/PropUtil";

/** Announces what a bag, a box or a milestone gave. */
@component("InviteRewardPreview")
export class InviteRewardPreview extends UIView<{ reward: ActReward }> {
  rewardComp!: ActRewardItem;
  rewardNum!: Label;

  override init({ reward }: { reward: ActReward }): void {
    this.rewardNum.text = formatRewardNum(reward);
    this.rewardComp.render(reward, ActRewardItem.Mode.DETAIL);
  }

  override start(): void {
    AudioUtil.playAudio(AudioName.ActGetReward);
  }
}

/** Claims and announces; `shown` stands in for the answer's reward. False after a refusal, which is shown. */
export async function receiveInviteReward(taskId: number, shown?: ActReward): Promise<boolean> {
  const answer = await granted(ApiInviteNew.receiveInviteReward(taskId));
  // Queued after the grant, so a refused claim never opens the popup.
  if (answer) uiManager.openInQueue(UI.InviteRewardPreview, { reward: shown ?? answer.reward_info });
  return !!answer;
}

/**
 * Coins and diamonds put the amount first, as in 200金币; other rewards put the name first.
 */
export function formatRewardNum({ type, id, num, days }: ActReward): string {
  const name = PropUtil.getName(type, id);
  if (type === RewardType.Coin || type === RewardType.Diamond) return `${num ?? 0}${name}`;
  // `days` goes before `num`: 7 gives the name with *7天, a negative value means permanent, and 0
  // or none falls through to the count.
  if (days) return days > 0 ? `${name}*${days}天` : `${name}（永久）`;
  return num ? `${name}*${num}` : name;
}
