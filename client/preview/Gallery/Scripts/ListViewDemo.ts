/*
 * Shows fifty players through an adapter, which holds the data and fills a cell by index. Loading
 * goes in order: data into the adapter, adapter into the list, then the notice to update and the
 * jump to the first page.
 */
import { component, Component, type Label, type Node } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { AbsAdapter, type ListView } from "client/Scripts/Component/List/ListView";
import { playerAt, type Player } from "./players";

@component("ListViewDemoCell")
export class ListViewDemoCell extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
}

class PlayerAdapter extends AbsAdapter<Player> {
  updateView(node: Node, index: number): void {
    const cell = node.need(ListViewDemoCell);
    cell.avatar.init(this.getItem(index));
    cell.nickname.text = this.getItem(index).nickname;
  }
}

/** Players in three columns, and a page further by the button. */
@component("ListViewDemo")
export class ListViewDemo extends Component {
  list!: ListView;
  private page = 0;
  private readonly adapter = new PlayerAdapter();

  override onLoad(): void {
    this.adapter.setDataSet(Array.from({ length: 50 }, (_, index) => playerAt(index)));
    this.list.setAdapter(this.adapter);
    this.list.notifyUpdate();
    this.list.scrollToPage(0);
  }

  onNext(): void {
    const last = this.list.scrollToPage(++this.page, 0, 0.4);
    // At the last page the counter goes to -1, so the next press raises it to 0 and leads back to
    // the start.
    if (last) this.page = -1;
  }
}
