import { clamp, component, Component, type Sprite } from "engine";
import type { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { VipStore } from "client/Scripts/Store/VipStore";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import type { LocalPlayer } from "../data/LocalPlayer";
import { setSpriteLocalUrl } from "../ZozUtils";

/** Seconds between two drawings. */
const TICK = 0.03;
const REFILL_PER_TICK = 0.08;
/** Below this share of the time the ring is red. */
const URGENT = 0.25;
/** This countdown effect is drawn smaller than the others. */
const SMALL_EFFECT = 13006;

/** The time that a player has left, around the avatar: a plain ring, or the effect that the player wears. */
@component("TurnRing")
export class TurnRing extends Component {
  imgCD!: Sprite;
  spineProgressBar!: SpineProgressBar;

  private share = 0;
  private picture = "";
  private readonly playerCountDownPropIdMap = new Map<number, Promise<number>>();
  private readonly effect = new Latest(this);

  run({ uid, countDownEndTime, countDownTotalMs }: LocalPlayer): void {
    this.hide();
    this.imgCD.node.active = true;
    const count = () => {
      const left = countDownEndTime - Date.now();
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
    const asked = this.playerCountDownPropIdMap;
    if (!asked.has(uid)) asked.set(uid, VipStore.getCountdownPrivilege(uid));
    const id = await this.effect.of(asked.get(uid)!);
    if (id === GONE) return;
    const { spine_image_url, spine_skeleton_url, spine_atlas_url } =
      ConfigStore.getCountdownEffectConfig(id)?.extra ?? {};
    if (!spine_image_url || !spine_skeleton_url || !spine_atlas_url) return;
    const bar = this.spineProgressBar;
    bar.updateSpineDatas({ spine_image_url, spine_skeleton_url, spine_atlas_url });
    bar.node.scale = id === SMALL_EFFECT ? 1.4 : 1.2;
    bar.node.active = true;
    this.imgCD.node.active = false;
  }
}
