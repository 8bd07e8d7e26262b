import {
  component,
  Component,
  stopTweens,
  tween,
  type Label,
  type Node,
  type Slider,
  type Stop,
} from "engine";
import { QuarrowRecordMgr } from "client/Scripts/RecordManager/QuarrowRecordMgr";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** Milliseconds that the slider must rest before the replay jumps; the replay's speed does not shorten them. */
const REST_MS = 1000;
const RING_SECONDS = 2;

/** The controls of a replay: where it is, and how fast it runs. */
@component("RecordSlider")
export class RecordSlider extends Component {
  slider!: Slider;
  /** Turns at double speed. */
  iconYuan!: Node;
  labSpeed!: Label;
  /** Set while the viewer has moved the slider and the replay has not followed. */
  private cancelSeek: Stop | null = null;

  override onLoad(): void {
    this.showSpeed();
    this.update();
  }

  override update(): void {
    if (!this.cancelSeek) this.slider.progress = QuarrowRecordMgr.ins.progress;
  }

  onTouchSliderChange({ progress }: Slider): void {
    this.cancelSeek?.();
    this.cancelSeek = this.timeout(REST_MS, () => {
      this.cancelSeek = null;
      ZozEmitter.emit(CustomMessage.CustomRecordProgressChange, progress);
    });
  }

  onTouchSpeed(): void {
    QuarrowRecordMgr.ins.setSpeed(QuarrowRecordMgr.ins.speed === 1 ? 2 : 1);
    this.showSpeed();
  }

  private showSpeed(): void {
    const { speed } = QuarrowRecordMgr.ins;
    this.labSpeed.text = `${speed}`;
    this.iconYuan.active = speed === 2;
    stopTweens(this.iconYuan);
    if (speed === 2)
      tween(this.iconYuan).set({ angle: 0 }).to(RING_SECONDS, { angle: -360 }).forever().start();
  }
}
