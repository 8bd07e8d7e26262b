/*
 * Fills a heading and a grid with the items of one shelf. The kind of dress picks the item prefab,
 * the prefab picks the number of columns, and each owned entry gets an item of its own. `init`
 * adds to the grid and removes nothing from it.
 */
import { component, Component, type Label, type Layout, type Prefab } from "engine";
import { DressType } from "client/Scripts/Service/Constant";
import { BackpackItem } from "./BackpackItem";
import type { Shelf } from "./shelves";

/** Kinds with wide pictures: three to a line instead of four. */
const WIDE = new Set([DressType.Scene, DressType.CountDown, DressType.GameCard]);

/** The items of one kind, below their heading. */
@component("BackpackGroup")
export class BackpackGroup extends Component {
  heading!: Label;
  grid!: Layout;
  itemPrefab!: Prefab<BackpackItem>;
  wideItemPrefab!: Prefab<BackpackItem>;
  titleItemPrefab!: Prefab<BackpackItem>;

  init({ type, title, items }: Shelf): void {
    const usual = WIDE.has(type) ? this.wideItemPrefab : this.itemPrefab;
    const itemPrefab = type === DressType.Title ? this.titleItemPrefab : usual;
    this.heading.text = title;
    this.heading.node.parent!.active = !!title;
    // Only the usual prefab stands four to a line. Titles get three like the wide kinds, though
    // `WIDE` does not list them.
    this.grid.columns = itemPrefab === this.itemPrefab ? 4 : 3;
    for (const owned of items) {
      const item = itemPrefab.create();
      this.grid.node.append(item);
      item.need(BackpackItem).init(type, owned);
    }
  }
}
