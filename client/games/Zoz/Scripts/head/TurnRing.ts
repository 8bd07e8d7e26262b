import { clamp, component, Component, deviceNow, type Sprite } from "engine";
import { WornCountdown } from "client/Scripts/Component/countdownSkins";
import type { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import type { LocalPlayer } from "../data/LocalPlayer";
import { setSpriteLocalUrl } from "../ZozUtils";

/** Seconds between two drawings. */
const TICK = 0.03;
const REFILL_PER_TICK = 0.08;
/** Below this share of the time the ring is red. */
const URGENT = 0.25;

/** The time that a player has left, around the avatar: a plain ring, or the effect that the player wears. */
@component("TurnRing")
export class TurnRing extends Component {
  imgCD!: Sprite;
  spineProgressBar!: SpineProgressBar;

  private share = 0;
  private picture = "";
  private readonly effect = new WornCountdown(this);

  run({ uid, countDownEndTime, countDownTotalMs }: LocalPlayer): void {
    this.hide();
    this.imgCD.node.active = true;
    const count = () => {
      const left = countDownEndTime - deviceNow();
      if (left > 0) this.draw(left / countDownTotalMs);
      else this.hide();
    };
    this.every(TICK, count);
    this.wearEffect(uid);
    count();
  }

  /** Fills the ring up again after the player has played. */
  refill(): void {
    if (!this.share) return;
    this.stopTimer();
    this.every(TICK, () => {
      this.draw(this.share + REFILL_PER_TICK);
      if (this.share === 1) this.stopTimer();
    });
  }

  hide(): void {
    this.stopTimer();
    this.effect.drop();
    this.share = 0;
    this.imgCD.node.active = this.spineProgressBar.node.active = false;
  }

  private draw(share: number): void {
    this.imgCD.fillRange = this.share = clamp(share, 0, 1);
    if (this.spineProgressBar.node.active) this.spineProgressBar.updateProgress(share);
    const picture = share < URGENT ? "ui/game/progress2" : "ui/game/progress1";
    if (picture !== this.picture) setSpriteLocalUrl(this.imgCD, (this.picture = picture));
  }

  private async wearEffect(uid: number): Promise<void> {
    const skin = await this.effect.of(uid);
    if (!skin) return;
    const bar = this.spineProgressBar;
    bar.updateSpineDatas(skin.urls);
    bar.node.scale = skin.isSmall ? 1.4 : 1.2;
    bar.node.active = true;
    this.imgCD.node.active = false;
  }
}
