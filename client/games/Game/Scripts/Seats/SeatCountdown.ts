import { component, Component, type Label, type Node, type Sprite } from "engine";
import type { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import { Account } from "client/Scripts/Store/Account";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { GameStore } from "client/Scripts/Store/GameStore";
import { VipStore } from "client/Scripts/Store/VipStore";

const HURRY_SECONDS = 5;
const [CALM, HURRY] = [0xb9ec5e, 0xff6a55];
/** This skin is drawn smaller than the others. */
const SMALL_SKIN = 13006;

/** The time that a player has left: a ring that runs out, plain or in the player's skin, and the seconds. */
@component("SeatCountdown")
export class SeatCountdown extends Component {
  countDownNode!: Node;
  ring!: Sprite;
  spineCountDownNode!: Node;
  spineProgressBar!: SpineProgressBar;
  secondsLabel!: Label;

  private total = 0;
  private left = 0;
  private isSkinAsked = false;

  /** Starts full, also when it is running. */
  run(uid: number, seconds: number): void {
    this.total = this.left = seconds;
    this.node.active = true;
    this.update(0);
    if (!this.isSkinAsked && !GameStore.isAnonymousMode) this.putOnSkin(uid);
  }

  stop(): void {
    this.node.active = false;
  }

  override update(dt: number): void {
    this.left = Math.max(0, this.left - dt);
    const fill = this.total > 0 ? this.left / this.total : 0;
    if (this.spineCountDownNode.active) this.spineProgressBar.updateProgress(fill);
    else this.ring.fillRange = fill;
    this.ring.node.color = this.left > HURRY_SECONDS ? CALM : HURRY;
    this.secondsLabel.text = String(Math.ceil(this.left));
  }

  /** The plain ring runs until the skin is there. */
  private async putOnSkin(uid: number): Promise<void> {
    this.isSkinAsked = true;
    const propId = GameStore.isRecording
      ? QuarrowRecordMgr.ins.getCountdownPropId(uid)
      : await VipStore.getCountdownPrivilege(uid);
    const { spine_image_url, spine_skeleton_url, spine_atlas_url } =
      ConfigStore.getCountdownEffectConfig(propId)?.extra ?? {};
    if (!this.valid || !spine_image_url || !spine_skeleton_url || !spine_atlas_url) return;
    this.spineCountDownNode.scale =
      (Account.getUserCurAvatarBox() ? 0.9 : 0.82) * (propId === SMALL_SKIN ? 1.2 : 1);
    await this.spineProgressBar.updateSpineDatas({ spine_image_url, spine_skeleton_url, spine_atlas_url });
    this.spineCountDownNode.active = !!this.spineProgressBar.spineNode?.data;
    this.countDownNode.active = !this.spineCountDownNode.active;
  }
}
