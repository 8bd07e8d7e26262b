import { component, Component, type Sprite } from "engine";
import { WornCountdown, type CountdownSkin } from "client/Scripts/Component/countdownSkins";
import type { SpineProgressBar } from "client/Scripts/Component/SpineProgressBar";
import { serverNow } from "client/Scripts/Service/serverTime";

/** Below this share of the time the plain ring turns red. */
const URGENT = 0.3;
const COLORS = { calm: 0x8df04a, urgent: 0xff5a48 };

export interface TurnTime {
  /** Milliseconds since the epoch, by the server's clock. */
  stateEndTimeMs: number;
  userActionTimeMs: number;
}

/** The time that a player has left: a plain ring, or the countdown effect that the player wears. */
@component("RoomGameCountdown")
export class SeatCountdown extends Component {
  bar!: Sprite;
  ring!: SpineProgressBar;
  private time: TurnTime | null = null;
  private readonly effect = new WornCountdown(this);

  get isRunning(): boolean {
    return !!this.time;
  }

  async startCountDown(uid: number, { stateEndTimeMs, userActionTimeMs }: TurnTime): Promise<void> {
    this.stopCountDown();
    this.time = { stateEndTimeMs, userActionTimeMs };
    this.bar.node.active = true;
    this.update();
    const skin = await this.effect.of(uid);
    if (skin && this.time) this.wear(skin);
  }

  stopCountDown(): void {
    this.effect.drop();
    this.time = null;
    this.bar.node.active = this.ring.node.active = false;
  }

  override update(): void {
    if (!this.time) return;
    const share = Math.min(1, (this.time.stateEndTimeMs - serverNow()) / this.time.userActionTimeMs);
    if (!(share > 0)) return this.stopCountDown();
    if (this.ring.node.active) return this.ring.updateProgress(share);
    this.bar.fillRange = share;
    this.bar.node.color = share < URGENT ? COLORS.urgent : COLORS.calm;
  }

  private wear(skin: CountdownSkin): void {
    this.ring.updateSpineDatas(skin.urls);
    this.ring.node.scale = skin.isSmall ? 0.5 : 0.45;
    this.ring.node.active = true;
    this.bar.node.active = false;
  }
}
