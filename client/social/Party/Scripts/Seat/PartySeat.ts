import { component, Component, type Node, type Sprite } from "engine";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketSeat } from "client/Scripts/ZozAdaptor/SocketParty";
import { PartyEmojiShower } from "./PartyEmojiShower";
import { PartySeatUser } from "./PartySeatUser";
import type { SeatWave } from "./SeatWave";

/** One seat of a party room: who sits there, whether they speak, and the faces that they send. */
@component("PartySeat")
export class PartySeat extends Component {
  /** The empty seat. */
  bg!: Sprite;
  /** Carries the `PartySeatUser`. */
  user!: Node;
  /** The mark of a banned microphone. */
  micState!: Sprite;
  soundWave!: SeatWave;
  emojiShower!: PartyEmojiShower;
  /** A picture in this bundle's Texture/bg. */
  emptySpriteName = "seat_empty";
  /** The record that `setSeat` bound last. */
  seatInfo: tmproom.SeatInfo | null = null;
  /** A view with rules of its own puts them here, and may call `onEmptySeatClick` from there. */
  onEmptyTap: () => unknown = () => this.onEmptySeatClick();

  override onLoad(): void {
    this.soundWave.follow(() => this.uid);
    // A game shows its players' faces on its own panels.
    this.emojiShower.follow(() => (PartyStore.isPartyGamer(this.uid) ? 0 : this.uid));
  }

  private get uid(): number {
    return this.seatInfo?.uid ?? 0;
  }

  /** A widget past the end of the room's seats gets no record and shows an empty seat. */
  setSeat(seat: tmproom.SeatInfo | null | undefined): void {
    this.setUid(seat?.uid ?? 0);
    if (!seat) return;
    this.seatInfo = seat;
    this.micState.node.active = seat.isForbidSpeak;
    if (seat.uid) return;
    const name = seat.isForbidSit ? "seat_forbid" : this.emptySpriteName;
    AssetUtil.setSpriteFrame(this.bg, `Texture/bg/${name}`, "Party");
  }

  /** Shows somebody, or with 0 nobody, without binding a seat. */
  setUid(uid: number): void {
    if (!uid || uid !== this.uid) {
      this.emojiShower.hideEmoji();
      this.soundWave.hide();
    }
    this.user.active = uid > 0;
    this.bg.node.active = uid <= 0;
    if (uid) this.user.need(PartySeatUser).setUser(uid);
  }

  /** What the empty seat's button calls. */
  onTap(): void {
    this.onEmptyTap();
  }

  @noRepeat()
  async onEmptySeatClick(): Promise<void> {
    const seat = this.seatInfo;
    if (!seat) return;
    if (PartyStore.isOwner) uiManager.open(UI.PartySeatManage, seat);
    else if (seat.isForbidSit) uiManager.toast("座位已被封禁");
    else await SocketSeat.sit({ seatNum: seat.seatNum }).then(onSeated, showRefusal);
  }
}

/** Gives the first-time hint. The seat itself changes with the seat push. */
function onSeated(): void {
  StorageUtil.setItem(StorageType.HadSat, true);
  if (StorageUtil.getItem(StorageType.HadStand)) return;
  PartyStore.pushHint("点击自己的头像,点击页面底部的站起围观可以离开麦位");
  StorageUtil.setItem(StorageType.HadStand, true);
}
