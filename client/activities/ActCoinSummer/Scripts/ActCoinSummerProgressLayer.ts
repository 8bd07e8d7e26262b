import { component, Component, type Label, type Node, type Sprite } from "engine";
import { showTaskState } from "client/activities/Activity/Scripts/Task/stateButton";
import type { SummerStanding } from "./records";

/** Pairs of the least count of check-ins and the bar's width in pixels. */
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

  refresh({ user_clock_count, task_array }: SummerStanding): void {
    this.progressBar.width = WIDTHS.find(([least]) => user_clock_count >= least)?.[1] ?? 0;
    this.progressBar.active = user_clock_count > 0;
    this.labCount.text = `${user_clock_count}次`;
    for (const [index, { state }] of task_array.slice(0, this.buttons.length).entries())
      showTaskState(this.buttons[index]!, state);
  }
}
