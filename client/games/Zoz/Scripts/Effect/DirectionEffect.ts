import { component, Component, type Skeleton } from "engine";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { app } from "../App";
import { Direction } from "../net/wire";
import { audioUtils } from "../support/audioUtils";

/** Degrees a second. */
const [NORMAL_SPEED, UP_SPEED, REVERSAL_SPEED] = [10, 80, 800];
/** Seconds: from a reverse card to the reversal, of the reversal, and before the ring joins the speed-up. */
const [REVERSAL_DELAY, REVERSAL_TIME, HOLD_TIME] = [1.4, 0.5, 1];

/** The arrows around the cat, which turn the way that play goes. */
@component("DirectionEffect")
export class DirectionEffect extends Component {
  spine!: Skeleton;

  direction: Direction = Direction.Clockwise;
  private isReversing = false;
  /** Seconds since the game was sped up. */
  private spedUpFor = 0;

  override onLoad(): void {
    this.listen(ZozEmitter, "InGameOver", () => (this.spine.node.active = false));
  }

  override update(dt: number): void {
    const { bone, isFast } = this;
    if (!bone || !app.gameData.isRunning) return;
    this.spedUpFor = app.gameData.isSpeedUp ? this.spedUpFor + dt : 0;
    if (this.isFast !== isFast) this.playSpeedUp();
    const usual = this.isFast ? UP_SPEED : NORMAL_SPEED;
    const step = dt * (this.isReversing ? REVERSAL_SPEED : usual);
    bone.angle = (bone.angle + (this.direction === Direction.Clockwise ? -step : step)) % 360;
  }

  initDirection(): void {
    this.spine.node.active = true;
    this.takeDirection();
    this.playSpeedUp();
  }

  async turnOnDirection(): Promise<void> {
    await this.wait(REVERSAL_DELAY);
    if (this.direction === app.gameData.actionDirection) return;
    this.isReversing = true;
    audioUtils.playSound("turnDirection");
    this.after(REVERSAL_TIME, this.takeDirection);
    if (await this.spine.play("Anim_Invert")) this.playSpeedUp();
  }

  /** Plays the loop that fits the pace. */
  playSpeedUp(): void {
    this.spine.play(this.isFast ? "Anim_SpeedUp" : "Anim_Usually", { loop: true });
  }

  private get bone() {
    return this.spine.bone("bone_Circle");
  }

  private get isFast(): boolean {
    return this.spedUpFor >= HOLD_TIME;
  }

  private takeDirection(): void {
    this.isReversing = false;
    this.direction = app.gameData.actionDirection;
    if (this.bone) this.bone.scaleX = this.direction === Direction.Clockwise ? 1 : -1;
  }
}
