import { component, Component, ScrollView, type Node, type TouchEvent } from "engine";

/** At less than this from its edge, a list counts as standing there. */
const EDGE = 0.01;

/**
 * Passes a drag on to an outer scroll view once the inner one has reached its edge. The engine does this by itself
 * for nested scroll views; this component also does it for one elsewhere in the tree, `outerScrollViewNode`.
 */
@component("ScrollChaining")
export class ScrollChaining extends Component {
  outerScrollViewNode: Node | null = null;

  innerScrollView: ScrollView | null = null;
  outerScrollView: ScrollView | null = null;
  atTop = false;
  atBottom = false;
  atLeft = false;
  atRight = false;

  override onLoad(): void {
    this.innerScrollView = this.node.get(ScrollView);
    if (!this.innerScrollView) {
      console.warn("ScrollChaining 只能挂载在带有 ScrollView 的节点上");
      return;
    }
    const outer = this.outerScrollViewNode;
    this.outerScrollView = outer ? outer.get(ScrollView) : (this.node.parent?.enclosing(ScrollView) ?? null);
    this.listen(this.node, "scroll-ended", this.updateBoundaryFlags);
    const { content } = this.innerScrollView;
    if (content) this.listen(content, "resized", this.updateBoundaryFlags);
    for (const phase of ["touch-start", "touch-move", "touch-end", "touch-cancel"] as const) {
      this.node.capture(phase, this.touched, this);
    }
    this.updateBoundaryFlags();
  }

  updateBoundaryFlags(): void {
    const { offset, maxOffset, vertical, horizontal } = this.innerScrollView!;
    this.atTop = vertical && offset.y <= EDGE;
    this.atBottom = vertical && offset.y >= maxOffset.y - EDGE;
    this.atLeft = horizontal && offset.x <= EDGE;
    this.atRight = horizontal && offset.x >= maxOffset.x - EDGE;
  }

  resetBoundaryFlags(): void {
    this.atTop = this.atBottom = this.atLeft = this.atRight = false;
  }

  /** Whether the finger drags in a direction in which the inner list cannot scroll. */
  shouldPassToOuter({ delta }: TouchEvent): boolean {
    const { maxOffset } = this.innerScrollView!;
    if (!maxOffset.x && !maxOffset.y) return true;
    return (
      (this.atTop && delta.y < 0) ||
      (this.atBottom && delta.y > 0) ||
      (this.atLeft && delta.x > 0) ||
      (this.atRight && delta.x < 0)
    );
  }

  passEventToOuter(event: TouchEvent): void {
    this.outerScrollView?.touched(event);
  }

  private touched(event: TouchEvent): void {
    // The outer list always gets the start and the end of a touch, or it would ignore the moves.
    if (event.type !== "touch-move" || this.shouldPassToOuter(event)) this.passEventToOuter(event);
  }
}
