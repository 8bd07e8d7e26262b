/*
 * Turns progress events into a label, a bar filling and a spark at its tip. It clears text and bar
 * on load, before the first event can arrive; the notice keeps its state on a reset.
 */
import { component, Component, gameEvents, type Label, type Node, type Sprite } from "engine";
import { EEnterProgressEvents } from "./events";

const WIDTH = 616;

/** The progress bar of the way into the game, driven by engine events. */
@component("EnterProgress")
export class EnterProgress extends Component {
  /** The publication notice under the bar. */
  issuing!: Node;
  label!: Label;
  inner!: Sprite;
  spark!: Node;

  override onLoad(): void {
    this.reset();
    this.listen(gameEvents, EEnterProgressEvents.RESET, this.reset);
    this.listen(gameEvents, EEnterProgressEvents.UPDATE_TEXT, this.updateProgressText);
    this.listen(gameEvents, EEnterProgressEvents.UPDATE_BAR, this.updateProgressBar);
    this.listen(gameEvents, EEnterProgressEvents.UPDATE_ISSUING, this.updateIssuing);
  }

  reset(): void {
    this.updateProgressText("");
    this.updateProgressBar(0);
  }

  updateProgressText(text?: string): void {
    this.label.text = text ?? "";
  }

  updateProgressBar(progress: number): void {
    // Caps the upper end only: 1.2 shows as a full bar.
    const shown = Math.min(progress, 1);
    this.inner.fillRange = shown;
    // Measured from the bar's middle: 0 gives -308, 0.5 gives 0, and 1 gives 308.
    this.spark.x = shown * WIDTH - WIDTH / 2;
  }

  updateIssuing(flag: boolean): void {
    this.issuing.active = flag;
  }
}
