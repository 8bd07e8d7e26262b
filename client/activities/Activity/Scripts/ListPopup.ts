import type { Node } from "engine";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { UIView } from "client/Scripts/UI2/UIView2";

/** The list's least height in design units. */
const LEAST_HEIGHT = 330;

/** A popup that is one list. It is as high as its rows need, up to the height it was drawn with. */
export abstract class ListPopup<Row, Params = undefined> extends UIView<Params> {
  loopList!: LoopList;
  /** The row that the others are copied from. */
  itemPrefab!: Node;
  emptyNode!: Node;
  frame!: Node;
  /** How much lower than drawn the popup is. */
  private saved = 0;

  protected showRows(rows: readonly Row[]): void {
    const { width, height } = this.itemPrefab;
    this.loopList.initData(rows, this.itemPrefab, { width, height });
    this.emptyNode.active = !rows.length;
    this.fit();
  }

  /** Frame and list shrink towards the popup's middle, and what stands along their upper edge follows it. */
  private fit(): void {
    const { node: list, scrollContent } = this.loopList;
    const drawn = list.height + this.saved;
    const saved = drawn - Math.min(drawn, Math.max(LEAST_HEIGHT, scrollContent!.height));
    const more = saved - this.saved;
    this.saved = saved;
    for (const part of this.node.children) {
      if (part === this.frame || part === list) part.height -= more;
      else if (part !== this.emptyNode) part.y -= more / 2;
    }
  }
}
