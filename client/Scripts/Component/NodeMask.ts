import { component, Component, overlaps, stage, type Node, type Point, type Rect } from "engine";

/** Makes those children of its node transparent that lie outside the screen. */
@component("NodeMask")
export class NodeMask extends Component {
  /** How far a child may be outside and still show. */
  margin: Point = { x: 0, y: 0 };

  override onLoad(): void {
    for (const event of ["resized", "moved", "scaled"] as const)
      this.listen(this.node, event, this.updateVisibility);
    this.updateVisibility();
  }

  updateVisibility(): void {
    for (const child of this.node.children) child.opacity = this.isNodeInViewport(child) ? 255 : 0;
  }

  isNodeInViewport(child: Node): boolean {
    return overlaps(child.worldBox, this.viewport);
  }

  private get viewport(): Rect {
    const { x, y } = this.margin;
    const { width, height } = stage.size;
    return { x: -x, y: -y, width: width + 2 * x, height: height + 2 * y };
  }
}
