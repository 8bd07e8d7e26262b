import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Util } from "client/Scripts/Utils/Util";
import { welcome } from "./movements";

interface SeatState {
  ready?: boolean;
  /** The seat's player owns the room. */
  isOwner?: boolean;
  /** The seat's player is still in the last game. */
  inGame?: boolean;
}

/** A seat in a custom room, with its marks and its buttons to kick and to swap. */
@component("Seat")
export class Seat extends Component {
  nameLabel!: Label;
  nameBg!: Node;
  emptyBg!: Node;
  avatar!: AvatarComp;
  statusOwner!: Node;
  statusReady!: Sprite;
  readyFrame!: SpriteFrame;
  inGameFrame!: SpriteFrame;
  btnExchange!: Node;
  btnKickOut!: Node;
  user: UserInfo | null = null;

  init(user: UserInfo | null, { ready = false, isOwner = false, inGame = false }: SeatState = {}): void {
    if (!this.valid) return;
    if (user && user.uid !== this.user?.uid) welcome(this.avatar.node);
    this.user = user;
    this.nameBg.active = this.avatar.node.active = !!user;
    this.emptyBg.active = !user;
    if (user) {
      VipNickName.of(this.nameLabel).setNickName(Util.strClamp(user.nickname, 5), user.vip_level);
      this.avatar.init(user);
    }
    this.statusReady.node.active = inGame || (ready && !isOwner);
    this.statusReady.frame = inGame ? this.inGameFrame : this.readyFrame;
    this.statusOwner.active = isOwner && !inGame;
    const isOther = !!user && user.uid !== Account.getUid();
    this.btnKickOut.active = isOther && TeamStore.teamInfo.owner === Account.getUid();
    this.btnExchange.active = isOther;
  }
}
