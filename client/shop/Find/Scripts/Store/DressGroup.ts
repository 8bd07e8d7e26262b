import { component, Component, type Label, type Layout } from "engine";
import { showRows } from "client/Scripts/Utils/util/nodes";
import { DressItem, ownedShare, type DressRow } from "./DressItem";

/** The room for the title above the grid, in design units. */
export const HEADING_HEIGHT = 90;

/** A titled grid of dress that is as high as its rows, for a page that stacks several of them. */
@component("DressGroup")
export class DressGroup extends Component {
  title!: Label;
  count!: Label;
  grid!: Layout;

  init({ groupInfo, title }: { groupInfo: readonly DressRow[]; title: string }): void {
    this.title.text = title;
    this.count.text = ownedShare(groupInfo);
    showRows(this.grid.node, DressItem, groupInfo, (item, row) => item.init(row));
    this.grid.arrange();
    this.node.height = this.grid.node.height + HEADING_HEIGHT;
  }
}
