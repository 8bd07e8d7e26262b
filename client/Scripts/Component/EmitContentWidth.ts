import { component, Component, type RichText, type NodeEvent } from "engine";

/** The detail of "size_changed". */
export interface ContentSizeChange {
  width: number;
  height: number;
}

/** Tells the nodes above, by "size_changed", how large the text on its node has become. */
@component("EmitContentWidth")
export class EmitContentWidth extends Component {
  /** If set, the width of this text is reported instead of the node's width. */
  richText: RichText | null = null;

  override onLoad(): void {
    this.listen(this.node, "resized", this.calcSize);
  }

  override onEnable(): void {
    this.after(0, () => this.calcSize());
  }

  calcSize(): void {
    this.node.dispatch("size_changed", this.measure());
  }

  private measure(): ContentSizeChange {
    const { richText } = this;
    if (!richText) return this.node.size;
    const width = richText.pieceWidths.reduce((sum, piece) => sum + piece, 0);
    return { width: Math.min(richText.maxWidth || Infinity, width), height: richText.node.height };
  }
}

declare module "engine" {
  interface NodeEvents {
    size_changed: [NodeEvent<ContentSizeChange>];
  }
}
