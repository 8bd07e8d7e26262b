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
    this.targetNode?.on("resized", this.onSizeChanged, this);
    this.onSizeChanged();
  }

  override onDestroy(): void {
    this.targetNode?.off("resized", this.onSizeChanged, this);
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
