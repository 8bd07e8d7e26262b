import { component, Node, type Action } from "engine";
import { RecycledList } from "./RecycledList";
import type { RowTemplate } from "./RowNodes";

/** How a row leaves in `aniDelItem`. */
export enum RowExit {
  InPlace = 1,
  Left = 2,
  Right = 3,
}

/** How far the row slides, in design units. */
const slides = { [RowExit.InPlace]: 0, [RowExit.Left]: -600, [RowExit.Right]: 600 };

/** The list of most screens: its owner sets `numItems` and fills the rows that it is asked for. */
@component("List", { order: -2 })
export class List extends RecycledList {
  /** The row to copy; without it and without a prefab the content's first child. */
  tmpNode: Node | null = null;
  tmpPrefab: RowTemplate | null = null;
  /** Called with a row's node and its index, for every row that comes into view. */
  renderEvent: Action | null = null;

  /** Setting it draws the shown rows again, whether or not the number is another one. */
  get numItems(): number {
    return this.recycler.count;
  }
  set numItems(count: number) {
    this.reset(count);
  }

  get checkInited(): boolean {
    return this.loaded;
  }

  scrollTo(index: number, seconds = 0.5): void {
    this.scrollToRow(index, seconds);
  }

  /** In `done` the owner takes away the datum and sets `numItems`. */
  aniDelItem(index: number, done: () => void, style = RowExit.InPlace): void {
    this.removeRow(index, slides[style], done);
  }

  updateAll(): void {
    this.reset(this.numItems);
  }

  get _lineGap(): number {
    return this.recycler.layout.gapY;
  }
  set _lineGap(gap: number) {
    this.recycler.layout.gapY = gap;
  }

  get _bottomGap(): number {
    return this.recycler.layout.bottom;
  }
  set _bottomGap(gap: number) {
    this.recycler.layout.bottom = gap;
  }

  /** Call after changing the gaps. */
  _resizeContent(): void {
    this.arrange();
  }

  protected override template(content: Node): RowTemplate | null {
    if (this.tmpPrefab) return this.tmpPrefab;
    const node = this.tmpNode ?? content.children[0] ?? null;
    node?.detach();
    return node;
  }

  protected render(row: Node, index: number): unknown {
    return this.renderEvent?.run(row, index);
  }
}
