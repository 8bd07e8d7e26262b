import { component, Component, type Node } from "engine";

/** Keeps its node as large as another one and its margins: a frame around a text. */
@component("CopyTargetNodeSize")
export class CopyTargetNodeSize extends Component {
  targetNode: Node | null = null;
  paddingTop = 0;
  paddingBottom = 0;
  paddingLeft = 0;
  paddingRight = 0;

  override start(): void {
    if (this.targetNode) this.listen(this.targetNode, "resized", this.onSizeChanged);
    this.onSizeChanged();
  }

  onSizeChanged(): void {
    if (!this.targetNode) return;
    const { width, height } = this.targetNode;
    this.node.resize(
      width + this.paddingLeft + this.paddingRight,
      height + this.paddingTop + this.paddingBottom,
    );
  }
}
