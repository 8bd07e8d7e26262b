import { component, Component, type Label, type Node, type Sprite, type NodeEvent } from "engine";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import { VipNickName } from "client/Scripts/Component/VipNickName";
import { UserCache } from "client/Scripts/Store/UserCache";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { welcome } from "./movements";

/** A seat in a lobby for teams of three. A tap on an empty one dispatches "SeatClick". */
@component("MatchSeat")
export class MatchSeat extends Component {
  static readonly EventType = { SeatClick: "SeatClick" } as const;

  avatarComp!: AvatarComp;
  nickname: Label | null = null;
  seatSprite!: Sprite;
  prepareSprite: Node | null = null;
  private readonly record = new Latest(this);

  async setUser(uid?: number): Promise<void> {
    if (!uid) return this.resetToEmpty();
    const user = await this.record.of(UserCache.asyncGetUserInfo(uid));
    if (user === GONE) return;
    // Without a record the seat is emptied, or it would still show the previous player.
    if (!user) return this.resetToEmpty();
    if (user.uid !== this.avatarComp.uid) welcome(this.avatarComp.node);
    this.avatarComp.init(user);
    this.avatarComp.node.active = true;
    this.setNickname(user.nickname, user.vip_level);
    this.seatSprite.node.active = false;
  }

  resetToEmpty(text = ""): void {
    this.record.drop();
    this.avatarComp.clear();
    this.avatarComp.node.active = false;
    this.seatSprite.node.active = true;
    this.setNickname(text);
  }

  setNickname(name: string, vipLevel = 0): void {
    if (this.nickname) VipNickName.of(this.nickname).setNickName(name, vipLevel);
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
