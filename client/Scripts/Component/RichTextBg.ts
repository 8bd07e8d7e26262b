import { component, Component, type Node, type NodeEvent } from "engine";
import type { ContentSizeChange } from "./EmitContentWidth";

/** Fits a bubble around the text in it, which tells its size by `EmitContentWidth`. */
@component("RichTextFix")
export class RichTextFix extends Component {
  bg: Node | null = null;
  paddingTop = 0;
  paddingBottom = 0;
  paddingLeft = 0;
  paddingRight = 0;

  override onLoad(): void {
    this.listen(this.node, "size_changed", this.updateBgSize);
  }

  updateBgSize(event: NodeEvent<ContentSizeChange>): void {
    const { node, bg } = this;
    const size = event.data;
    event.stop();
    if (!bg) return;
    bg.resize(
      size.width + this.paddingLeft + this.paddingRight,
      size.height + this.paddingTop + this.paddingBottom,
    );
    // Its left edge stays on the node's.
    bg.x = (bg.width - node.width) / 2;
    node.height = bg.height;
  }
}
