/*
 * Counts a player's time down frame by frame and draws it on one of two rings. run() sets the time
 * and, on first use, asks for the player's skin; update() then feeds whichever ring is active, and
 * putOnSkin() swaps them once the skin has loaded, without disturbing the count.
 */
import { component, Component, type Label, type Node, type Sprite } from "engine";
import { countdownSkin } from "client/Scripts/Component/countdownSkins";
import type { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import { Account } from "client/Scripts/Store/Account";
import { GameStore } from "client/Scripts/Store/GameStore";
import { VipStore } from "client/Scripts/Store/VipStore";

const HURRY_SECONDS = 5;
const [CALM, HURRY] = [0xb9ec5e, 0xff6a55];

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
  /**
   * Set before the first wait, so a run() that comes while the skin is loading does not ask again.
   * Anonymous mode leaves it false, and a later run() outside that mode can still ask.
   */
  private isSkinAsked = false;

  /** Starts full, also when it is running. */
  run(uid: number, seconds: number): void {
    this.total = this.left = seconds;
    this.node.active = true;
    // Draws the full ring at once, so the last run's remains are not seen until the next frame.
    this.update(0);
    if (!this.isSkinAsked && !GameStore.isAnonymousMode) this.putOnSkin(uid);
  }

  stop(): void {
    this.node.active = false;
  }

  override update(dt: number): void {
    this.left = Math.max(0, this.left - dt);
    // A run of 0 seconds gives an empty ring instead of a division by zero.
    const fill = this.total > 0 ? this.left / this.total : 0;
    if (this.spineCountDownNode.active) this.spineProgressBar.updateProgress(fill);
    else this.ring.fillRange = fill;
    // Rounding up makes colour and number change together: 5.2 seconds left shows 6 in the calm
    // colour, exactly 5 shows 5 in the hurried one.
    this.ring.node.color = this.left > HURRY_SECONDS ? CALM : HURRY;
    this.secondsLabel.text = String(Math.ceil(this.left));
  }

  /** The plain ring runs until the skin is there. */
  private async putOnSkin(uid: number): Promise<void> {
    this.isSkinAsked = true;
    const propId = GameStore.isRecording
      ? QuarrowRecordMgr.ins.getCountdownPropId(uid)
      : await VipStore.getCountdownPrivilege(uid);
    const skin = countdownSkin(propId);
    if (!skin || !this.valid) return;
    this.spineCountDownNode.scale = (Account.getUserCurAvatarBox() ? 0.9 : 0.82) * (skin.isSmall ? 1.2 : 1);
    await this.spineProgressBar.updateSpineDatas(skin.urls);
    // If loading left no skeleton data, the plain ring stays and update() goes on filling it.
    this.spineCountDownNode.active = !!this.spineProgressBar.spineNode?.data;
    this.countDownNode.active = !this.spineCountDownNode.active;
  }
}
