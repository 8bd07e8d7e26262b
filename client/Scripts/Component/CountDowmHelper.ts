import { component, Component, deviceNow, type Label } from "engine";
import { Util } from "client/Scripts/Utils/Util";

const SECOND = 1000;

/** The time left, which runs once it is less than a day. */
@component("CountDowmHelper")
export class CountDowmHelper extends Component {
  labTime!: Label;
  /** Milliseconds. */
  countDown = 0;
  prefix = "";
  /** A plain timer, so that it goes on while the node is hidden. */
  private timer: ReturnType<typeof setInterval> | undefined;
  private lastTick = 0;

  setData(countDown: number, prefix = ""): void {
    clearInterval(this.timer);
    this.countDown = countDown;
    this.prefix = prefix;
    this.lastTick = deviceNow();
    this.redraw();
    if (countDown > 0 && countDown < Util.DAY_MS) this.timer = setInterval(() => this.tick(), SECOND);
  }

  override onDestroy(): void {
    clearInterval(this.timer);
  }

  private tick(): void {
    // Several seconds may have passed while the page was hidden.
    const seconds = Math.round((deviceNow() - this.lastTick) / SECOND);
    this.lastTick += seconds * SECOND;
    this.countDown = Math.max(0, this.countDown - seconds * SECOND);
    if (!this.countDown || !this.valid) clearInterval(this.timer);
    this.redraw();
  }

  private redraw(): void {
    if (this.valid) this.labTime.text = this.prefix + Util.formatTime2(this.countDown, true);
  }
}
