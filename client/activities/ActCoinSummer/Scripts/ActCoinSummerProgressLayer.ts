import { component, Component, type Label, type Node, type Sprite } from "engine";
import { showTaskState } from "client/activities/Activity/Scripts/Task/stateButton";
import type { SummerStanding } from "./records";

/** Pairs of a count of check-ins and the bar's width there, in design units: the ends and each reward's place. */
const STOPS = [
  [0, 0],
  [10, 165],
  [15, 325],
  [20, 480],
  [30, 644],
] as const;

/** Between two stops the bar grows evenly. */
function widthAt(count: number): number {
  const next = STOPS.findIndex(([stop]) => count <= stop);
  if (next < 1) return next ? STOPS.at(-1)![1] : 0;
  const [[from, start], [to, end]] = [STOPS[next - 1]!, STOPS[next]!];
  return start + ((end - start) * (count - from)) / (to - from);
}

/** The way to the four rewards for many check-ins. */
@component("ActCoinSummerProgressLayer")
export class ActCoinSummerProgressLayer extends Component {
  progressBar!: Node;
  labCount!: Label;
  buttons: Sprite[] = [];

  refresh({ user_clock_count, task_array }: SummerStanding): void {
    this.progressBar.width = widthAt(user_clock_count);
    this.progressBar.active = user_clock_count > 0;
    this.labCount.text = `${user_clock_count}次`;
    for (const [index, { state }] of task_array.slice(0, this.buttons.length).entries())
      showTaskState(this.buttons[index]!, state);
  }
}
