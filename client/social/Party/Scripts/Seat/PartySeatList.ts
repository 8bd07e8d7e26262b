import { component, Component } from "engine";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { observe } from "client/Scripts/Utils/observe";
import type { PartySeat } from "./PartySeat";

/** The main view of a room that is only for talking: the owner, and the others below. */
@setScene(SceneType.Chat)
@component("PartySeatList")
export class PartySeatList extends Component {
  ownerSeat!: PartySeat;
  seats: PartySeat[] = [];

  override onLoad(): void {
    BgmMgr.stopBgm();
    observe(this, this.render);
  }

  private render(): void {
    const { seatList, owner } = PartyStore.roomInfo;
    this.ownerSeat.setSeat(seatList[0]);
    const others = seatList.filter(({ uid }) => uid !== owner);
    this.seats.forEach((seat, index) => seat.setSeat(others[index]));
  }
}
