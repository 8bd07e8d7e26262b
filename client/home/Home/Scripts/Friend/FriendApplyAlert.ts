import { component, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { FriendListItem } from "./FriendListItem";
import { Pages } from "./Pages";
import { applicants, type Person } from "./people";

/** Who wants to be friends. */
@component("FriendApplyAlert")
export class FriendApplyAlert extends UIView {
  list!: List;
  emptyTip!: Node;
  private readonly people = new Pages<Person>(this, () => this.show());

  override onLoad(): void {
    Emitter.register(CustomMessage.DealFriendApply, this.onApplyAnswered, this);
    this.people.start(applicants);
  }

  override onDestroy(): void {
    Emitter.remove(CustomMessage.DealFriendApply, this.onApplyAnswered, this);
  }

  private show(): void {
    this.emptyTip.active = !this.people.rows.length;
    this.list.numItems = this.people.rows.length;
  }

  onListRender(row: Node, index: number): void {
    row.get(FriendListItem)!.initApplyItem(this.people.rows[index]!, index);
    this.people.reached(index);
  }

  private onApplyAnswered(_event: string, uid: number): void {
    this.people.remove((person) => person.uid === uid);
    if (!this.people.rows.length) this.close();
  }
}
