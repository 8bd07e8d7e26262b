import { component, Component, type Node, type ScrollView } from "engine";
import { UpdateRenderCull } from "./UpdateRenderCull";

/** Switches off what a scroll view's content has outside the screen. */
@component("ScrollAutoCull")
export class ScrollAutoCull extends Component {
  scrollView: ScrollView | null = null;
  /** The scroll view's content where none is given. */
  content: Node | null = null;
  updateRenderCulls: UpdateRenderCull[] = [];
  /** Scroll events to pass over before the next check. */
  private updateInv = 0;

  override onLoad(): void {
    this.content ??= this.scrollView?.content ?? null;
    this.addUpdateRenderCull();
    if (this.content) this.listen(this.content, "child-added", this.onContentChange);
    if (this.scrollView) this.listen(this.scrollView.node, "scrolling", this.scrolled);
  }

  addUpdateRenderCull(): void {
    for (const child of [...(this.content?.children ?? [])]) this.onContentChange(child);
  }

  onContentChange(child: Node): void {
    const cull = child.get(UpdateRenderCull) ?? child.add(UpdateRenderCull);
    if (!this.updateRenderCulls.includes(cull)) this.updateRenderCulls.push(cull);
  }

  updateNodes(): void {
    this.updateRenderCulls = this.updateRenderCulls.filter((cull) => cull.valid);
    for (const cull of this.updateRenderCulls) cull.onCullUpdate();
  }

  /** A handler for owners to wire: it switches the whole scroll view off. */
  onTouchStart(): void {
    if (this.scrollView) this.scrollView.node.active = false;
  }

  private scrolled(): void {
    if (--this.updateInv > 0) return;
    this.updateInv = 3;
    this.updateNodes();
  }
}
