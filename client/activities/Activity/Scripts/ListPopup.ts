import type { Node } from "engine";
import { FittingPopup } from "client/Common/Scripts/FittingPopup";
import type { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";

/** A popup that is one list. */
export abstract class ListPopup<Row, Params = undefined> extends FittingPopup<Params> {
  loopList!: LoopList;
  /** The row that the others are copied from. */
  itemPrefab!: Node;
  emptyNode!: Node;

  protected showRows(rows: readonly Row[]): void {
    const { width, height } = this.itemPrefab;
    this.loopList.initData(rows, this.itemPrefab, { width, height });
    this.emptyNode.active = !rows.length;
    this.fit();
  }
}
