/*
 * Fills a row with one room and handles two taps: one joins the room, the other opens the friend's
 * user info. `init` stores the ids that the taps use and sets every label anew, so a row can be
 * given another room.
 */
import { component, Component, type Label } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { getGameTypeName } from "client/Scripts/Service/ConstantName";
import type { FriendRoom } from "client/Scripts/Service/routes/friend";
import { TeamHelper } from "client/Scripts/Store/TeamHelper";
import { joinTeam } from "client/Scripts/Store/teamLobby";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";

const WAITING_COLOR = 0x8fe365;
const GAMING_COLOR = 0xffd760;

/** A friend's room; a tap leads into it. */
@component("FriendsRoomListItem")
export class FriendsRoomListItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  roomLabel!: Label;
  modeLabel!: Label;
  gameLabel!: Label;
  stateLabel!: Label;
  private uid = 0;
  private tid = 0;

  init(room: FriendRoom): void {
    this.uid = room.uid;
    this.tid = room.tid;
    this.avatar.init(room);
    // The name can come under either key, and `nickname` goes first. It is cut to 8 below, before
    // it is shown.
    const name = room.nickname ?? room.nick_name;
    VipNickName.of(this.nickname).setNickName(Util.strClamp(name, 8), room.vip_level);
    this.roomLabel.text = `${room.tid}房`;
    this.modeLabel.text = TeamHelper.isTeam(room.match_type) ? "组队模式" : "单人模式";
    // A game type without a name leaves the label empty.
    this.gameLabel.text = getGameTypeName(room.game_type) ?? "";
    this.stateLabel.text = room.is_gaming ? "游戏中" : "等待中";
    this.stateLabel.node.color = room.is_gaming ? GAMING_COLOR : WAITING_COLOR;
  }

  /**
   * The join is awaited inside the method, so that the guard lasts as long as the join does.
   */
  @noRepeat()
  async onRoomEnter(): Promise<void> {
    await joinTeam(this.tid);
  }

  onUserInfoClick(): void {
    // The uid is 0 until `init` has run, and a tap does nothing then.
    if (this.uid) UIUtil.getInstance().showUserInfo(this.uid);
  }
}
