import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { SummerStanding } from "./records";

/** The bar's width from so many check-ins on. */
const WIDTHS = [
  [30, 644],
  [21, 480],
  [16, 325],
  [11, 165],
  [1, 14],
] as const;

/** The way to the four rewards for many check-ins. */
@component("ActCoinSummerProgressLayer")
export class ActCoinSummerProgressLayer extends Component {
  progressBar!: Node;
  labCount!: Label;
  buttons: Sprite[] = [];
  /** By state. */
  stateFrames: SpriteFrame[] = [];

  refresh({ user_clock_count, task_array }: SummerStanding): void {
    this.progressBar.width = WIDTHS.find(([least]) => user_clock_count >= least)?.[1] ?? 0;
    this.progressBar.active = user_clock_count > 0;
    this.labCount.text = `${user_clock_count}次`;
    for (const [index, { state }] of task_array.slice(0, this.buttons.length).entries())
      this.buttons[index]!.frame = this.stateFrames[state - 1]!;
  }
}
