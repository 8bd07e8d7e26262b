/*
 * Keeps the list of rooms current through a `Need`, which fetches them and hands each answer to
 * `show`. The list then asks for its rows by index, and they read from the same answer. A refresh
 * asks the same `Need` again, and the other buttons lead to other pages.
 */
import { component, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { FriendRoom } from "client/Scripts/Service/routes/friend";
import { Account } from "client/Scripts/Store/Account";
import { withRecords } from "client/Scripts/Store/withRecords";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need, type Answer } from "client/Scripts/Utils/need";
import { FriendsRoomListItem } from "./FriendsRoomListItem";

/** Lists the custom rooms of friends, and offers to create one or to join one by its number. */
@component("FriendGame")
export class FriendGame extends UIView {
  list!: List;
  emptyTip!: Node;
  private readonly rooms = new Need(this, fetchRooms, this.show, { spins: true, awaited: true });

  private show({ length }: readonly FriendRoom[]): void {
    // The list learns only the number of rows. Their content comes from `onRenderList`.
    this.list.numItems = length;
    this.emptyTip.active = !length;
  }

  onRenderList(row: Node, index: number): void {
    // The answer is there by now, because the list has no rows until `show` has received one.
    row.need(FriendsRoomListItem).init(this.rooms.answer![index]!);
  }

  onRefurbish(): void {
    this.rooms.ask();
  }

  onCreateRoom(): void {
    uiManager.open(UI.FriendGameModeSelect);
  }

  onJoinRoom(): void {
    uiManager.open(UI.JoinRoomAlert);
  }

  onClickHelp(): void {
    uiManager.open(UI.FriendGameTips);
  }

  onBack(): void {
    this.back();
  }
}

/**
 * An error is passed on as it came. The rooms of a good answer go through `withRecords` first, and
 * its result is what the page shows.
 */
async function fetchRooms(): Promise<Answer<FriendRoom[]>> {
  const [error, answer] = await Api.getFriendRoomList(Account.getUid());
  return error ? [error, null] : await withRecords([null, answer.friend_room_info]);
}
