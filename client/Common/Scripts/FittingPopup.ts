import type { Node } from "engine";
import { RecycledList } from "client/Scripts/Component/List/RecycledList";
import { UIView } from "client/Scripts/UI2/UIView2";

/** The list's least height in design units: with a row in it, and without any. */
const [LEAST, EMPTY] = [150, 330];

/**
 * A popup that is as high as the rows of its list need, up to the height it was drawn with. Its rows are asked for in
 * `beforeEnter`, so that it does not grow before the player's eyes.
 */
export abstract class FittingPopup<Params = undefined> extends UIView<Params> {
  /** What grows and shrinks around the list: its parent, or a picture beside it. */
  frame!: Node;
  /** By how much the popup is now shorter than in its prefab. */
  private saved = 0;

  /** For rows that came before the view was in the scene. */
  override init(_params?: Params): void {
    this.fit();
  }

  /** Frame and list shrink towards their middles; what stands above or below the list follows its edge. */
  protected fit(): void {
    const { node: list, content } = this.node.first(RecycledList)!;
    const drawn = list.height + this.saved;
    const saved = drawn - Math.min(drawn, Math.max(content!.height ? LEAST : EMPTY, content!.height));
    const more = saved - this.saved;
    if (!more) return;
    for (const part of list.parent!.children) {
      const above = part.y - list.y;
      if (part !== this.frame && Math.abs(above) > list.height / 2) part.y -= (Math.sign(above) * more) / 2;
    }
    this.frame.height -= more;
    list.height -= more;
    this.saved = saved;
  }
}
