/*
 * Asks for the friends who are in a game when the view comes to the top, and lists what each is
 * doing. The answer goes to `show`, which sets the number of rows; `onRenderItem` then reads the
 * same answer from `playing`. Each row keeps its friend, so that a later tap on follow knows whom
 * to follow.
 */
import { component, Component, type Label, type Node } from "engine";
import { follow, trackFollow } from "client/Scripts/BundleScripts/Friend/follow";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { List } from "client/Scripts/Component/List/List";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { ApiFriend, type Doing, type PlayingFriend } from "client/Scripts/Service/ApiFriend";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { getGameTypeName, matchTypeName, tmproomTypeName } from "client/Scripts/Service/ConstantName";
import { AppContext } from "client/Scripts/Store/AppContext";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import { Util } from "client/Scripts/Utils/Util";

/** The friends who are at a table or in a party room. */
@component("FriendStausList")
export class FriendStausList extends UIView {
  list!: List;
  emptyTip!: Node;
  private readonly playing = new Need(this, () => ApiFriend.getInGameFriends(), this.show, {
    tells: true,
    awaited: true,
  });

  override onTop(): void {
    this.playing.ask();
  }

  /**
   * Relies on `show` having taken the row count from this same answer, so each index has a friend.
   * A missing `friend_array` counts as empty there: no rows, and the tip is shown.
   */
  onRenderItem(row: Node, index: number): void {
    row.need(FriendStatusItem).setData(this.playing.answer!.friend_array![index]!);
  }

  private show({ friend_array = [] }: { friend_array?: PlayingFriend[] }): void {
    this.emptyTip.active = !friend_array.length;
    this.list.numItems = friend_array.length;
  }
}

@component("FriendStatusItem")
export class FriendStatusItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  status!: Label;
  private friend!: PlayingFriend;

  /**
   * Has to run before `onFollow`, which reads the stored friend. The name is clamped with a limit
   * of 9 before it is set.
   */
  setData(friend: PlayingFriend): void {
    this.friend = friend;
    this.avatar.init(friend);
    VipNickName.of(this.nickname).setNickName(Util.strClamp(friend.nickname, 9), friend.vip_level);
    this.status.text = statusOf(friend);
  }

  /**
   * A `match_type` of 0 or none is left out of the tracking data. For a room outside a party,
   * `pageToShow` is set to this page before `follow` starts, since that call may lead away from
   * here.
   */
  onFollow(): void {
    const { rid, game_type, match_type } = this.friend;
    trackFollow("好友在玩", this.friend, match_type ? { match_type: matchTypeName[match_type] ?? "" } : {});
    if (rid > 0 && game_type !== GamePlayType.Party) AppContext.pageToShow = { uiName: UI.FriendStatusList };
    follow(this.friend);
  }
}

/**
 * Joins game, match and 赛: game A with match B gives `AB赛`. A party gives its room type instead.
 * Clan3v3 drops the game, leaving `B赛`, and Angry drops the match, leaving `A`. A match type
 * without a name also leaves the game alone.
 */
function statusOf({ game_type, match_type = 0, room_type = 0 }: Doing): string {
  if (game_type === GamePlayType.Party) return tmproomTypeName[room_type] ?? "";
  const game = match_type === MatchType.Clan3v3 ? "" : (getGameTypeName(game_type) ?? "");
  const match = game_type === GamePlayType.Angry ? "" : matchTypeName[match_type];
  return match ? `${game}${match}赛` : game;
}
