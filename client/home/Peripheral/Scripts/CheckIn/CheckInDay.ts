/*
 * Draws one day of the check-in from the values that CheckInAlert works out, and keeps no state of
 * its own.
 */
import { component, Component, type Label, type Node } from "engine";

@component("CheckInDay")
export class CheckInDay extends Component {
  amount!: Label;
  highlight!: Node;
  stamp!: Node;

  render({ coins, isToday, isClaimed }: { coins: number; isToday: boolean; isClaimed: boolean }): void {
    this.amount.text = `x${coins}`;
    this.highlight.active = isToday;
    this.stamp.active = isClaimed;
  }
}
