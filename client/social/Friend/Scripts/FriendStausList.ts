import { component, Component, type Label, type Node } from "engine";
import { follow, trackFollow } from "client/Scripts/BundleScripts/Friend/follow";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { ApiFriend, type Doing, type PlayingFriend } from "client/Scripts/Service/ApiFriend";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { getGameTypeName, matchTypeName, tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { AppContext } from "client/Scripts/Store/AppContext";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Util } from "client/Scripts/Utils/Util";

/** The friends who are at a table or in a party room. */
@component("FriendStausList")
export class FriendStausList extends UIView {
  list!: List;
  emptyTip!: Node;
  private friends: PlayingFriend[] = [];

  override init(): void {
    this.load();
  }

  override onTop(): void {
    this.load();
  }

  onRenderItem(row: Node, index: number): void {
    row.get(FriendStatusItem)!.setData(this.friends[index]!);
  }

  private async load(): Promise<void> {
    const [error, answer] = await ApiFriend.getInGameFriends();
    if (error) return uiManager.toast(error.getMessage());
    if (!this.valid) return;
    this.friends = answer.friend_array ?? [];
    this.emptyTip.active = !this.friends.length;
    this.list.numItems = this.friends.length;
  }
}

@component("FriendStatusItem")
export class FriendStatusItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  status!: Label;
  private friend!: PlayingFriend;

  setData(friend: PlayingFriend): void {
    this.friend = friend;
    this.avatar.init(friend);
    VipNickName.of(this.nickname).setNickName(Util.strClamp(friend.nickname, 9), friend.vip_level);
    this.status.text = statusOf(friend);
  }

  onFollow(): void {
    const { rid, game_type, match_type } = this.friend;
    trackFollow("好友在玩", this.friend, match_type ? { match_type: matchTypeName[match_type] ?? "" } : {});
    if (rid > 0 && game_type !== GamePlayType.Party) AppContext.pageToShow = { uiName: UI.FriendStatusList };
    follow(this.friend);
  }
}

function statusOf({ game_type, match_type = 0, room_type = 0 }: Doing): string {
  if (game_type === GamePlayType.Party) return tmproomTypeName[room_type] ?? "";
  const game = match_type === MatchType.Clan3v3 ? "" : (getGameTypeName(game_type) ?? "");
  const match = game_type === GamePlayType.Angry ? "" : matchTypeName[match_type];
  return match ? `${game}${match}赛` : game;
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    FriendStatusList: FriendStausList;
  }
}
