import { component, Component, type Sprite } from "engine";
import type { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { ConfigStore } from "client/Scripts/Store/ConfigStore";
import { VipStore } from "client/Scripts/Store/VipStore";
import { GONE, Latest } from "client/Scripts/Utils/latest";

/** Below this share of the time the plain ring turns red. */
const URGENT = 0.3;
const COLORS = { calm: 0x8df04a, urgent: 0xff5a48 };
/** This countdown effect is drawn smaller than the others. */
const SMALL_EFFECT = 13006;

export interface TurnTime {
  /** Milliseconds since the epoch, compared with the device's clock. */
  stateEndTimeMs: number;
  userActionTimeMs: number;
}

/** The time that a player has left: a plain ring, or the countdown effect that the player wears. */
@component("RoomGameCountdown")
export class SeatCountdown extends Component {
  bar!: Sprite;
  ring!: SpineProgressBar;
  private time: TurnTime | null = null;
  private readonly playerCountDownPropIdMap = new Map<number, Promise<number>>();
  private readonly effect = new Latest(this);

  get isRunning(): boolean {
    return !!this.time;
  }

  async startCountDown(uid: number, { stateEndTimeMs, userActionTimeMs }: TurnTime): Promise<void> {
    this.stopCountDown();
    this.time = { stateEndTimeMs, userActionTimeMs };
    this.bar.node.active = true;
    this.update();
    const asked = this.playerCountDownPropIdMap;
    if (!asked.has(uid)) asked.set(uid, VipStore.getCountdownPrivilege(uid));
    const id = await this.effect.of(asked.get(uid)!);
    if (id !== GONE && this.time) this.wear(id);
  }

  stopCountDown(): void {
    this.effect.drop();
    this.time = null;
    this.bar.node.active = this.ring.node.active = false;
  }

  override update(): void {
    if (!this.time) return;
    const share = Math.min(1, (this.time.stateEndTimeMs - Date.now()) / this.time.userActionTimeMs);
    if (!(share > 0)) return this.stopCountDown();
    if (this.ring.node.active) return this.ring.updateProgress(share);
    this.bar.fillRange = share;
    this.bar.node.color = share < URGENT ? COLORS.urgent : COLORS.calm;
  }

  private wear(id: number): void {
    const extra = ConfigStore.getCountdownEffectConfig(id)?.extra;
    const { spine_image_url, spine_skeleton_url, spine_atlas_url } = extra ?? {};
    if (!spine_image_url || !spine_skeleton_url || !spine_atlas_url) return;
    this.ring.updateSpineDatas({ spine_image_url, spine_skeleton_url, spine_atlas_url });
    this.ring.node.scale = id === SMALL_EFFECT ? 0.5 : 0.45;
    this.ring.node.active = true;
    this.bar.node.active = false;
  }
}
