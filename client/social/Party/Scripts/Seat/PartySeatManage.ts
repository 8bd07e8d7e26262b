/*
 * Lets the owner mute or close one seat with two buttons, each labelled with what a tap would do
 * now. The seat is looked up again by its number at every use, so labels and requests follow the
 * store and not the record that opened the sheet. Both buttons pass their request to `apply`,
 * which puts the returned seat list into the store and closes the sheet.
 */
import { component, type Label } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UIView } from "client/Scripts/UI2/UIView2";
import { observe } from "client/Scripts/Utils/observe";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { SocketSeat } from "client/Scripts/ZozAdaptor/SocketParty";

/** What the owner can do with an empty seat. It closes when somebody sits down there. */
@component("PartySeatManage")
export class PartySeatManage extends UIView<tmproom.SeatInfo> {
  micLabel!: Label;
  seatLabel!: Label;

  override init(): void {
    observe(this, this.render);
  }

  private render(): void {
    const { uid, isForbidSpeak, isForbidSit } = this.seat;
    // Somebody has sat down meanwhile.
    if (uid) return this.close();
    this.micLabel.text = isForbidSpeak ? "解除禁麦" : "禁麦";
    this.seatLabel.text = isForbidSit ? "解封座位" : "封禁座位";
  }

  private get seat(): tmproom.SeatInfo {
    const { params } = this.route;
    // The record from the route stands in when the store has no seat with that number.
    return PartyStore.roomInfo.seatList.find(({ seatNum }) => seatNum === params.seatNum) ?? params;
  }

  onToggleMic(): void {
    const { seatNum, isForbidSpeak } = this.seat;
    this.apply(SocketSeat.forbidSpeak({ seatNum, isForbid: !isForbidSpeak }));
  }

  onToggleSeat(): void {
    const { seatNum, isForbidSit } = this.seat;
    this.apply(SocketSeat.forbidSeat({ seatNum, isForbid: !isForbidSit }));
  }

  private async apply(request: Promise<{ body: { seatList: tmproom.SeatInfo[] } }>): Promise<void> {
    try {
      PartyStore.setPartialRoomInfo({ seatList: (await request).body.seatList });
      this.close();
    } catch (refusal) {
      // After a refusal the sheet stays open and the store keeps its old seat list.
      showRefusal(refusal, "操作失败");
    }
  }
}
