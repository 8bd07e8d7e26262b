import { component, Component, type Label, type Node, type Sprite, type NodeEvent } from "engine";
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
  prepareSprite: Node | null = null;
  private readonly occupant = new Occupant(this);

  setUser(uid: number): void {
    this.seatSprite.node.active = false;
    this.occupant.show(uid, this.avatarComp, this.nickname);
  }

  resetToEmpty(text = ""): void {
    this.seatSprite.node.active = true;
    this.occupant.show(0, this.avatarComp, this.nickname);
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
