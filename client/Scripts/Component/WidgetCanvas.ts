import { component, Widget } from "engine";
import { isOpenedView, screenOf } from "./screenOf";

/** A widget whose distances count from the edges of the screen, wherever its node is in the tree. */
@component("WidgetCanvas", { order: -1 })
export class WidgetCanvas extends Widget {
  override onLoad(): void {
    this.target = screenOf(this.node);
  }

  override arrange(): void {
    const { x, y } = this.node;
    super.arrange();
    // The view manager positions the root of an opened view, so only its size is aligned.
    if (isOpenedView(this.node)) this.node.place(x, y);
  }
}
