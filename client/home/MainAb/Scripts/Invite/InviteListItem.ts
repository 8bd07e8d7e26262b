/*
 * Fills one row of an invitation list and sends the invitation when its button is pressed. The
 * data given to init is copied into the nodes and also decides whether the button can be used. The
 * click handlers know the player only by the uid that init stored, and do nothing while it is
 * still 0. Sending goes over the socket for a team or as a chat message for a party, by the scene
 * at the moment of the click.
 */
import { Button, component, Component, type Label, type Sprite } from "engine";
import { SocketChat } from "client/Scripts/BundleScripts/IM/Service/SocketChat";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { FriendState } from "client/Scripts/Service/Constant";
import type { Invitee } from "client/Scripts/Service/routes/friend";
import { AppContext } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { Util } from "client/Scripts/Utils/Util";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

const DIMMED = 122;

interface InviteRow {
  data: Invitee;
  isInvited: boolean;
  /** Once the invitation has been sent. */
  onInvited(uid: number): void;
}

/** A row with a player who can be invited into the team or the party room. */
@component("InviteListItem")
export class InviteListItem extends Component {
  avatar!: AvatarComp;
  nickname!: Label;
  levelLabel!: Label;
  medalSprite!: Sprite;
  stateSprite!: Sprite;
  inviteButton!: Button;
  inviteLabel!: Label;
  private uid = 0;
  private onInvited!: (uid: number) => void;

  init({ data, isInvited, onInvited }: InviteRow): void {
    const { uid, nickname, vip_level, level, status, group_mmr } = data;
    this.uid = uid;
    this.onInvited = onInvited;
    this.avatar.init(data);
    VipNickName.of(this.nickname).setNickName(Util.strClamp(nickname, 6), vip_level);
    this.levelLabel.text = `${level ?? 0}级`;
    // A player without a rank gets no medal; hiding the node matters because a row that is filled
    // again may still hold the previous player's picture.
    this.medalSprite.node.active = !!group_mmr;
    if (group_mmr) {
      AssetUtil.setSpriteFrame(this.medalSprite, `Texture/Level/medal_${group_mmr.mmr}`, "Common");
    }
    AssetUtil.setSpriteFrame(this.stateSprite, `Texture/Invite/state_${status}`, "Main");
    this.inviteLabel.text = isInvited ? "已邀请" : "邀请";
    // A party invitation is a chat message, so it reaches players who are offline or in a game too.
    const isAway = status === FriendState.Offline || status === FriendState.InGame;
    // For example, an offline player who is not yet invited gets a dimmed button in a team but a
    // usable one in a party scene, while an invited player is dimmed in both.
    this.enableInvite(!isInvited && (!isAway || AppContext.isPartyScene));
  }

  private enableInvite(on: boolean): void {
    this.inviteButton.interactable = on;
    this.inviteButton.node.opacity = on ? 255 : DIMMED;
  }

  onUserInfoClick(): void {
    if (this.uid) UIUtil.getInstance().showUserInfo(this.uid);
  }

  /** The row may show somebody else by the time of the answer. */
  async onInvite(): Promise<void> {
    // Both are copied before the wait, since init may point the row at another player meanwhile;
    // the callback then still reports the one who was asked.
    const { uid, onInvited } = this;
    if (!uid) return;
    this.enableInvite(false);
    try {
      await invite(uid);
      if (this.valid) onInvited(uid);
    } catch (refusal) {
      showRefusal(refusal);
      // Without the uid check, a late failure could enable the button of another player whom init
      // had dimmed.
      if (this.valid && uid === this.uid) this.enableInvite(true);
    }
  }
}

function invite(targetUid: number): Promise<unknown> {
  if (!AppContext.isPartyScene) return zozSocket.inviteFriend(TeamStore.teamInfo.tid, targetUid);
  const { rid, roomType } = PartyStore.roomInfo;
  return SocketChat.inviteFriend({ targetUid, rid, gameType: roomType });
}
