import { component, Component, stopTweens, tween, type Node } from "engine";
import { FAINT, INK } from "client/Common/Blocks/text";

const SECONDS = 0.2;

/** A switch between two views, with a cursor that slides under the chosen one. */
@component("SubTabs")
export class SubTabs extends Component {
  labels: Node[] = [];
  cursor!: Node;
  plainColor = FAINT;
  chosenColor = INK;
  /** -1 before the first choice. */
  current = -1;

  /** False when it was chosen already. */
  select(index: number): boolean {
    if (index === this.current) return false;
    this.current = index;
    for (const [each, label] of this.labels.entries()) {
      stopTweens(label);
      tween(label)
        .to(SECONDS, { color: each === index ? this.chosenColor : this.plainColor })
        .start();
    }
    stopTweens(this.cursor);
    tween(this.cursor).to(SECONDS, { x: this.labels[index]!.parent!.x }, { easing: "sineInOut" }).start();
    return true;
  }
}
