import type { Node } from "engine";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { UIView } from "client/Scripts/UI2/UIView2";

/** A popup that is one list. */
export abstract class ListPopup<Row, Params = undefined> extends UIView<Params> {
  loopList!: LoopList;
  /** The row that the others are copied from. */
  itemPrefab!: Node;
  emptyNode!: Node;

  protected showRows(rows: readonly Row[]): void {
    const { width, height } = this.itemPrefab;
    this.loopList.initData(rows, this.itemPrefab, { width, height });
    this.emptyNode.active = !rows.length;
  }
}
