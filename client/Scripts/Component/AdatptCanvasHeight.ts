import { component, Component, Widget } from "engine";
import { screenOf } from "./screenOf";

/** Lets its node, anchored at its top, reach down to a distance from the lower edge of the screen. */
@component("AdatptCanvasHeight")
export class AdatptCanvasHeight extends Component {
  bottom = 0;
  /** Widgets on the children align again. */
  dispatchChildren = false;
  autoUpdateOnStart = true;

  override start(): void {
    if (this.autoUpdateOnStart) this.updateAdapt();
  }

  updateAdapt(): void {
    const screen = screenOf(this.node);
    const above = screen.toLocal(this.node.worldPosition).y - screen.box.y;
    this.node.height = Math.max(0, above - this.bottom);
    if (!this.dispatchChildren) return;
    for (const child of this.node.children) child.get(Widget)?.arrange();
  }
}
