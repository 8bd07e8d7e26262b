import { component } from "engine";
import { List } from "./List";

/** The list of a chat: new messages come at the end, older ones in front. */
@component("ScrollList", { order: -2 })
export class ScrollList extends List {
  /** So many new rows at the end. */
  pushItem(count: number): void {
    this.resize(this.numItems + count);
  }

  /** So many new rows in front. The first ones ever are shown from their end, as the latest messages. */
  insertItem(count: number): void {
    const first = !this.numItems;
    this.recycler.insertInFront(count);
    this.arrange();
    if (first) this.scrollTo(count - 1, 0);
  }
}
