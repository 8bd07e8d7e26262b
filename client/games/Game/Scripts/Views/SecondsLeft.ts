import { component, Component, type Label } from "engine";
import { GameStore } from "client/Scripts/Store/GameStore";
import { NewbieGuide } from "../Guide/NewbieGuide";

/** Counts down the time of the current action, on a view that covers the seats' clocks. The tutorial has no limit. */
@component("SecondsLeft")
export class SecondsLeft extends Component {
  label!: Label;

  override onLoad(): void {
    let left = GameStore.getLastTime();
    this.node.active = left > 0 && !NewbieGuide.isInGuide();
    this.label.text = String(left);
    this.every(1, () => (this.label.text = String(Math.max(0, --left))));
  }
}
