import { component, type Node } from "engine";
import type { List } from "client/Scripts/Component/List/List";
import { Api } from "client/Scripts/Service/Api";
import type { FriendRoom } from "client/Scripts/Service/routes/friend";
import { Account } from "client/Scripts/Store/Account";
import { UserCache } from "client/Scripts/Store/UserCache";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { FriendsRoomListItem } from "./FriendsRoomListItem";

const SPINNER_LIMIT_MS = 5000;

/** Lists the custom rooms of friends, and offers to create one or to join one by its number. */
@component("FriendGame")
export class FriendGame extends UIView {
  list!: List;
  emptyTip!: Node;
  private rooms: readonly FriendRoom[] = [];
  private readonly answer = new Latest(this);

  override onLoad(): void {
    this.loadRooms();
  }

  /** A failed request leaves the list as it is. */
  private async loadRooms(): Promise<void> {
    const rooms = await this.answer.of(withSpinner(friendRooms(), SPINNER_LIMIT_MS));
    if (rooms === GONE || !rooms) return;
    this.rooms = rooms;
    this.list.numItems = rooms.length;
    this.emptyTip.active = !rooms.length;
  }

  onRenderList(row: Node, index: number): void {
    row.get(FriendsRoomListItem)!.init(this.rooms[index]!);
  }

  onRefurbish(): void {
    this.loadRooms();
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

async function friendRooms(): Promise<FriendRoom[] | null> {
  const [error, answer] = await Api.getFriendRoomList(Account.getUid());
  if (error) return null;
  const rooms: FriendRoom[] = answer.friend_room_info ?? [];
  const owners = await UserCache.getUserInfos(rooms.map(({ uid }) => uid));
  return rooms.map((room) => ({ ...room, ...owners.get(room.uid) }));
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    FriendGame: FriendGame;
  }
}
