/*
 * Shows the open friend requests in a popup fitted to its list. The page loader holds the rows;
 * its callback redraws the list, and each row rendered is filled by index and reported back to the
 * loader. An answered request comes in as an event carrying the uid, which drops that row.
 */
import { component, type Node } from "engine";
import { FittingPopup } from "client/Common/Scripts/FittingPopup";
import type { List } from "client/Scripts/Component/List/List";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import type { Person } from "client/Scripts/Service/routes/friend";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { FriendListItem } from "./FriendListItem";
import { Pages } from "client/Scripts/Utils/Pages";
import { applicants } from "./people";

/** Lists the friend requests that the player has not answered. */
@component("FriendApplyAlert")
export class FriendApplyAlert extends FittingPopup {
  list!: List;
  emptyTip!: Node;
  private readonly people = new Pages<Person>(this, () => this.show(), { spins: true, awaited: true });

  override beforeEnter(): Promise<void> {
    return this.people.start(applicants);
  }

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.DealFriendApply, this.onApplyAnswered);
  }

  private show(): void {
    this.emptyTip.active = !this.people.rows.length;
    this.list.numItems = this.people.rows.length;
    this.fit();
  }

  onListRender(row: Node, index: number): void {
    row.need(FriendListItem).initApplyItem(this.people.rows[index]!, index);
    this.people.reached(index);
  }

  /**
   * `FriendListItem` fires this after a granted answer, whether yes or no, so the row goes without
   * fetching the list again.
   */
  private onApplyAnswered(uid: number): void {
    this.people.remove((person) => person.uid === uid);
    // With the last loaded row gone there is nothing left to answer.
    if (!this.people.rows.length) this.close();
  }
}
