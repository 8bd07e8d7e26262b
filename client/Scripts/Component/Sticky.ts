import { Canvas, component, Component, Node, ScrollView } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { menuButtonMiddle } from "./menuButton";

/**
 * Keeps a header of a scrolled page in view: when it would scroll past a line on the screen it stays there, as a
 * child of `target`. The line lies `stickyOffset` below the target's anchor.
 */
@component("Sticky")
export class Sticky extends Component {
  /** The scene's canvas unless another is given. */
  target: Node | null = null;
  /** Takes `stickyOffset` as it is, instead of the middle of the host's menu button. */
  customSticky = false;
  stickyOffset = 0;

  scrollView: ScrollView | null = null;
  isSticky = false;
  /** Keeps the header's room in the content while that is pinned. */
  private readonly gap = new Node("gap");

  override onLoad(): void {
    this.scrollView = this.node.enclosing(ScrollView);
    if (!this.scrollView) {
      console.warn("Sticky: 未找到 ScrollView");
      return;
    }
    this.target ??= this.node.enclosing(Canvas)?.node ?? null;
    if (!this.customSticky) this.stickyOffset = offsetOfMenuButton();
    this.listen(this.scrollView.node, "scrolling", this.scrolled);
    // A pinned header is outside its page's tree, so it must be destroyed with the page explicitly.
    this.scrollView.node.whenGone(() => this.node.destroy());
  }

  override onDestroy(): void {
    this.gap.destroy();
  }

  stickToTarget(): void {
    const { node, target, gap } = this;
    if (this.isSticky || !target) return;
    this.isSticky = true;
    gap.resize(node.width, node.height);
    gap.anchor(node.anchorX, node.anchorY);
    gap.place(node.x, node.y);
    node.parent?.append(gap, node.index);
    target.append(node);
    node.worldPosition = { x: node.worldPosition.x, y: this.line };
  }

  restoreToOriginal(): void {
    const { node, gap } = this;
    if (!this.isSticky) return;
    this.isSticky = false;
    gap.parent?.append(node, gap.index);
    node.place(gap.x, gap.y);
    gap.detach();
  }

  private get line(): number {
    return (this.target?.worldPosition.y ?? 0) - this.stickyOffset;
  }

  private scrolled(): void {
    const { y } = (this.isSticky ? this.gap : this.node).worldPosition;
    if (y > this.line) this.stickToTarget();
    else if (y < this.line) this.restoreToOriginal();
  }
}

function offsetOfMenuButton(): number {
  return platform.isIPadSystem ? 48 : menuButtonMiddle();
}
