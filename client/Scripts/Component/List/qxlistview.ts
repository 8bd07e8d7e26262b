import { component, Node, ScrollView } from "engine";
import { RecycledList } from "./RecycledList";
import type { RowTemplate } from "./RowNodes";

const GLIDE_SECONDS = 0.3;

/** A list whose data run from the bottom upwards, the newest element lowest. It scrolls on its own node. */
@component("qxlistview", { order: -2, requires: [ScrollView] })
export class qxlistview<T = unknown> extends RecycledList {
  protected override readonly keepsEnd = true;
  /** The gap between neighbouring rows. */
  itemOffset = 40;
  /** The first one is the lowest. */
  listData: T[] = [];

  createItemNodeCallback: (() => Node) | null = null;
  updateItemDataCallback: ((node: Node, data: T) => void) | null = null;
  clickItemCallbck: ((node: Node, data: T) => void) | null = null;
  /** An element came into view, at the top or at the bottom. */
  onScrollCallback: ((index: number, atTop: boolean) => void) | null = null;

  private topOffset = 20;
  private bottomOffset = 20;
  private lastOffset = 0;
  private readonly shownData = new WeakMap<Node, T>();

  override onLoad(): void {
    const scrollView = this.node.need(ScrollView);
    if (!scrollView.content) {
      const content = new Node("content");
      content.resize(this.node.width, 0);
      this.node.append(content);
      scrollView.content = content;
    }
    super.onLoad();
  }

  /** What stays free below the lowest element. */
  setBottomOffset(room: number): void {
    this.bottomOffset = room;
    this.arrange();
  }

  setTopOffset(room: number): void {
    this.topOffset = room;
    this.arrange();
  }

  initFromBottom(data: readonly T[]): void {
    this.show(data);
    this.scrollToRow(data.length - 1, 0);
  }

  initFromTop(data: readonly T[]): void {
    this.show(data);
    this.scrollToRow(0, 0);
  }

  /**
   * Adds items below the others; the last becomes the lowest. A list that was at its bottom scrolls to the new bottom.
   */
  addBottomData(items: readonly T[]): void {
    const lowestFirst = items.toReversed();
    if (!this.listData.length) return this.initFromBottom(lowestFirst);
    const { offset, maxOffset } = this.scrollView!;
    this.listData.unshift(...lowestFirst);
    this.resize(this.listData.length);
    if (offset.y >= maxOffset.y - 1) this.scrollToBottom();
  }

  /** Further elements at the end of the data come above the others, which stay where they are on screen. */
  refreshAllData(data: readonly T[], refresh: boolean): void {
    const more = data.length - this.listData.length;
    this.listData = [...data];
    if (!refresh) return;
    if (more > 0) this.recycler.insertInFront(more);
    this.refreshShowNodeData();
  }

  refreshShowNodeData(): void {
    this.reset(this.listData.length);
  }

  scrollToBottom(): void {
    const { offset, maxOffset } = this.scrollView!;
    const isNear = maxOffset.y - offset.y < this.node.height;
    this.scrollToRow(this.listData.length - 1, isNear ? GLIDE_SECONDS : 0);
  }

  override arrange(): void {
    const { layout } = this.recycler;
    layout.gapY = this.itemOffset;
    layout.top = this.topOffset;
    layout.bottom = this.bottomOffset;
    super.arrange();
    this.lastOffset = this.scrollView!.offset.y;
  }

  protected override template(): RowTemplate {
    return { create: () => this.createRow() };
  }

  protected render(row: Node, index: number): void {
    const at = this.listData.length - 1 - index;
    const data = this.listData[at]!;
    this.shownData.set(row, data);
    this.updateItemDataCallback?.(row, data);
    const way = this.scrollView!.offset.y - this.lastOffset;
    if (way) this.onScrollCallback?.(at, way < 0);
  }

  private show(data: readonly T[]): void {
    this.listData = [...data];
    this.reset(data.length);
  }

  private createRow(): Node {
    const row = this.createItemNodeCallback?.() ?? new Node();
    // A drag takes the touch away from the row before it ends.
    row.on("touch-end", () => {
      const data = this.shownData.get(row);
      if (data !== undefined) this.clickItemCallbck?.(row, data);
    });
    return row;
  }
}
