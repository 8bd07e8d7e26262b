/*
 * Shows which pack was bought, plays the reward sound and keeps the rays turning. The flag
 * unlockPlus picks picture and caption together, so the two cannot disagree.
 */
import { component, type Label, type Node } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { AudioName } from "client/Scripts/Utils/AudioName";
import { AudioUtil } from "client/Scripts/Utils/AudioUtil";

const LIGHT_DEGREES_A_SECOND = 120;

/** Confirms the purchase of a pack. */
@component("BattlePassClaimPopup")
export class BattlePassClaimPopup extends UIView<{ unlockPlus: boolean }> {
  icon30!: Node;
  icon68!: Node;
  labDes30!: Label;
  labDes68!: Label;
  iconLight!: Node;

  override init({ unlockPlus }: { unlockPlus: boolean }): void {
    this.icon30.active = this.labDes30.node.active = !unlockPlus;
    this.icon68.active = this.labDes68.node.active = unlockPlus;
    // Scaling by dt keeps the speed independent of the frame rate: 0.05 seconds turn the rays by 6
    // degrees.
    this.every(0, (dt) => (this.iconLight.angle -= LIGHT_DEGREES_A_SECOND * dt));
    AudioUtil.playAudio(AudioName.ActGetReward);
  }
}
