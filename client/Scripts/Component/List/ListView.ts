import { component, report, ScrollView, type Node, type Point, type Rect } from "engine";
import { RecycledList } from "./RecycledList";
import type { RowTemplate } from "./RowNodes";

/** Gives a `ListView` its data and fills its rows. */
export abstract class AbsAdapter<T = unknown> {
  dataSet: T[] = [];

  setDataSet(data: T[]): void {
    this.dataSet = data;
  }

  getCount(): number {
    return this.dataSet.length;
  }

  getItem(index: number): T {
    return this.dataSet[index]!;
  }

  abstract updateView(node: Node, index: number): void;
}

/** A list or grid whose rows are filled by an adapter. */
@component("ListView", { order: -2 })
export class ListView extends RecycledList {
  itemTemplate: RowTemplate | null = null;
  spacing: Point = { x: 0, y: 0 };
  /** `x` is free at the left, `width` at the right, `y` at the top and `height` at the bottom. */
  margin: Rect = { x: 0, y: 0, width: 0, height: 0 };
  /** Lines that are kept ready beyond those in view. */
  spawnCount = 2;
  /** The number of columns; in a horizontal list, of rows. */
  column = 1;
  adapter: AbsAdapter | null = null;

  // Without a scroll view the list does nothing; `setAdapter` reports it.
  override onLoad(): void {
    if (this.getScrollView()) super.onLoad();
  }

  override onEnable(): void {
    if (this.getScrollView()) super.onEnable();
  }

  getScrollView(): ScrollView | null {
    return (this.scrollView ??= this.node.get(ScrollView));
  }

  /** Sets the adapter and redraws all rows, even if it is the same adapter. */
  setAdapter(adapter: AbsAdapter | null): void {
    if (!this.getScrollView()) return report("ListView need a scrollView for showing.", this.node.path);
    this.adapter = adapter;
    if (!adapter) console.warn("adapter 为空.");
    else if (!this.itemTemplate) report("Listview 未设置待显示的Item模板.", this.node.path);
    else {
      const { rows } = this.recycler;
      if (rows.template !== this.itemTemplate) rows.template = this.itemTemplate;
      this.reset(adapter.getCount());
    }
  }

  /** Call when the adapter's row count has changed. Rows in view are not redrawn. */
  notifyUpdate(): void {
    if (this.adapter) this.resize(this.adapter.getCount());
  }

  /** Pages are `lines` long, or as many as fit the window. True if this one reaches the end of the content. */
  scrollToPage(page: number, lines = 0, seconds = 0): boolean {
    if (!this.adapter) return false;
    const { axis, count, content } = this.recycler;
    const length = axis.lengthOf(content);
    const pitch = length / Math.ceil((count || 1) / (this.column || 1));
    const pageLength = pitch * (lines || Math.max(1, Math.floor(axis.windowLength / pitch)));
    axis.scrollTo(() => pageLength * page, seconds);
    return pageLength * (page + 1) >= length;
  }

  override arrange(): void {
    // Without an adapter, rows that are already there stay as they are.
    if (!this.adapter) return;
    const { spacing, margin, recycler } = this;
    const { layout } = recycler;
    [layout.gapX, layout.gapY] = [spacing.x, spacing.y];
    [layout.left, layout.right, layout.top] = [margin.x, margin.width, margin.y];
    layout.bottom = recycler.axis.vertical ? margin.height : margin.y;
    layout.columns = this.column;
    recycler.ahead = this.spawnCount;
    super.arrange();
  }

  protected render(row: Node, index: number): void {
    this.adapter!.updateView(row, index);
  }
}
