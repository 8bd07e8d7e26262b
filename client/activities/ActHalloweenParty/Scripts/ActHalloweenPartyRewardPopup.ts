/*
 * Shows the party's rewards and places a star on each side of them, wider apart for two rewards.
 */
import { component, type Node } from "engine";
import { ActRewardPopup, type Rewards } from "client/activities/Activity/Scripts/ActRewardPopup";

@component("ActHalloweenPartyRewardPopup")
export class ActHalloweenPartyRewardPopup extends ActRewardPopup {
  /** One on each side of the rewards. */
  iconStar!: Node;
  starOpposite!: Node;

  override init(rewards: Rewards = []): void {
    this.show(rewards);
    // flat lets a single reward and a list be counted alike. Two rewards shrink the row to 0.9 and
    // put the stars at -255 and 255; any other number puts them at -140 and 140.
    const isPair = [rewards].flat().length === 2;
    if (isPair) this.row.node.scale = 0.9;
    this.iconStar.x = isPair ? -255 : -140;
    this.starOpposite.x = -this.iconStar.x;
  }
}
