import { component, Component, Label, type Node, type Prefab } from "engine";
import { fillUp } from "client/Scripts/Utils/util/nodes";

/** A running number is drawn in every third frame. */
const updateFrame = 3;

/** A number of one node per digit that can roll to another value. */
@component("AENumberChange")
export class AENumberChange extends Component {
  /** The prefab of one digit. It must hold a label. */
  numPrefab!: Prefab;
  /** Lays its children out from right to left: the first one has the units. */
  numParent!: Node;

  /** True once a number has been shown. */
  hasInit = false;
  curNum = Number.MAX_SAFE_INTEGER;
  private endNum = 0;
  private speed = 0;
  private updateProgress = 0;
  private remainingTime = 0;
  private curFrame = 0;
  private beginning = false;
  private callback: (() => void) | undefined;

  setNum(value: number): void {
    if (value === this.curNum) return;
    const { numParent } = this;
    const digits = [...String(Math.round(value))].toReversed();
    fillUp(numParent, digits.length, () => this.numPrefab.create());
    for (const [place, node] of numParent.children.entries()) {
      const digit = digits[place];
      node.active = digit !== undefined;
      if (digit !== undefined) node.first(Label)!.text = digit;
    }
    this.curNum = value;
    this.hasInit = true;
  }

  /** Rolls to the value. If it is already rolling to that value, `done` is called at once and the roll goes on. */
  changeTo(seconds: number, value: number, done?: () => void): void {
    if (value === this.curNum || (this.beginning && value === this.endNum)) {
      done?.();
    } else if (seconds <= 0) {
      this.stopChange();
      this.setNum(value);
      done?.();
    } else {
      this.speed = (value - this.curNum) / seconds;
      this.callback = done;
      this.endNum = value;
      this.remainingTime = seconds;
      this.updateProgress = this.curNum;
      this.curFrame = 0;
      this.beginning = true;
    }
  }

  /** Stops the roll at the number on display, without calling its callback. */
  stopChange(): void {
    this.beginning = false;
  }

  override update(dt: number): void {
    if (!this.beginning) return;
    this.updateProgress += dt * this.speed;
    this.remainingTime -= dt;
    if (++this.curFrame < updateFrame) return;
    this.curFrame = 0;
    if (this.remainingTime > 0) {
      this.setNum(Math.floor(this.updateProgress));
      return;
    }
    this.stopChange();
    this.setNum(this.endNum);
    const { callback } = this;
    this.callback = undefined;
    callback?.();
  }
}
