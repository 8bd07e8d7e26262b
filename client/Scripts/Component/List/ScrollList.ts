import { component, type Node } from "engine";
import { List } from "./List";

/** The list of a chat: new messages come at the end, older ones in front. */
@component("ScrollList", { order: -2 })
export class ScrollList extends List {
  protected override readonly keepsEnd = true;
  /** After a `sort`: the owner's index for each place. Places beyond it show their own index. */
  private order: number[] = [];

  /** So many new rows at the end. */
  pushItem(count: number): void {
    this.resize(this.numItems + count);
  }

  /** So many new rows in front. The first ones ever are shown from their end, as the latest messages. */
  insertItem(count: number): void {
    const first = !this.numItems;
    if (this.order.length) this.order = [...Array(count).keys(), ...this.order.map((index) => index + count)];
    this.recycler.insertInFront(count);
    this.arrange();
    if (first) this.scrollTo(count - 1, 0);
  }

  /** Reorders the rows by their nodes. Rows out of view have none, so every row is drawn once for the comparison. */
  sort(compare: (a: Node, b: Node) => number): void {
    const rows = Array.from({ length: this.numItems }, (_, place) => {
      const node = this.recycler.rows.make();
      this.render(node, place);
      return { node, index: this.order[place] ?? place };
    });
    this.order = rows.toSorted((a, b) => compare(a.node, b.node)).map(({ index }) => index);
    for (const { node } of rows) node.destroy();
    this.updateAll();
  }

  /** Whether there are more rows than the window holds. */
  checkFullView(): boolean {
    return this.getMaxContentY() > 0;
  }

  /** How far the list can scroll, in design units. */
  getMaxContentY(): number {
    return this.recycler.axis.maxOffset;
  }

  /** How far the row's lower edge lies below the top of the content. */
  getChildHeight(row: Node): number {
    const { axis } = this.recycler;
    return axis.startOf(row) + axis.lengthOf(row);
  }

  protected override resize(count: number): void {
    if (count < this.order.length) this.order = [];
    super.resize(count);
  }

  protected override render(row: Node, place: number): unknown {
    return super.render(row, this.order[place] ?? place);
  }
}
