import {
  component,
  Component,
  type Button,
  type Label,
  type Node,
  type NodeEvent,
  type Sprite,
} from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { Occupant } from "./Occupant";

/** A seat in a lobby for teams of three. A tap on an empty one dispatches "SeatClick". */
@component("MatchSeat")
export class MatchSeat extends Component {
  static readonly EventType = { SeatClick: "SeatClick" } as const;

  avatarComp!: AvatarComp;
  nickname: Label | null = null;
  seatSprite!: Sprite;
  /** The words under an empty seat. An opponent's seat has no such button. */
  invite: Button | null = null;
  prepareSprite: Node | null = null;
  private readonly occupant = new Occupant(this);

  setUser(uid: number): void {
    this.seatSprite.node.active = !uid;
    if (this.invite) this.invite.interactable = !uid;
    this.occupant.show(uid, this.avatarComp, this.nickname);
  }

  resetToEmpty(text = ""): void {
    this.setUser(0);
    if (this.nickname) VipNickName.of(this.nickname).setNickName(text);
  }

  setPrepare(isReady: boolean): void {
    if (this.prepareSprite) this.prepareSprite.active = isReady;
  }

  onSeatTap(): void {
    this.node.dispatch(MatchSeat.EventType.SeatClick);
  }
}

declare module "engine" {
  interface NodeEvents {
    [MatchSeat.EventType.SeatClick]: [NodeEvent<undefined>];
  }
}
