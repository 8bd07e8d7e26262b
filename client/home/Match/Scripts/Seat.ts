import { component, Component, type Label, type Node, type Sprite, type SpriteFrame } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { Occupant } from "./Occupant";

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
  private readonly occupant = new Occupant(this);

  /** With uid 0 it is free. */
  init(uid: number, { ready = false, isOwner = false, inGame = false }: SeatState = {}): void {
    this.nameBg.active = !!uid;
    this.emptyBg.active = !uid;
    this.occupant.show(uid, this.avatar, this.nameLabel, 5);
    this.statusReady.node.active = inGame || (ready && !isOwner);
    this.statusReady.frame = inGame ? this.inGameFrame : this.readyFrame;
    this.statusOwner.active = isOwner && !inGame;
    const isOther = !!uid && uid !== Account.getUid();
    this.btnKickOut.active = isOther && TeamStore.teamInfo.owner === Account.getUid();
    this.btnExchange.active = isOther;
  }
}
