import { component, Component } from "engine";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { SceneType, setScene } from "client/Scripts/Store/AppContext";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { BgmMgr } from "client/Scripts/Utils/BgmMgr";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { observe } from "client/Scripts/Utils/observe";
import type { PartySeat } from "./PartySeat";

/** The main view of a room that is only for talking: the owner, and the others below. */
@setScene(SceneType.Chat)
@component("PartySeatList")
export class PartySeatList extends Component {
  ownerSeat!: PartySeat;
  seats: PartySeat[] = [];
  private readonly records = new Latest(this);

  override onLoad(): void {
    BgmMgr.stopBgm();
    observe(this, () => this.render(PartyStore.roomInfo.seatList, PartyStore.roomInfo.owner));
  }

  private async render(seatList: tmproom.SeatInfo[], owner: number): Promise<void> {
    const seated = seatList.map(({ uid }) => uid).filter(Boolean);
    // One request fetches all occupants, so that each seat finds its record in the cache.
    if ((await this.records.of(UserCache.getUserInfos(seated))) === GONE) return;
    this.ownerSeat.setSeat(seatList[0]);
    const others = seatList.filter(({ uid }) => uid !== owner);
    this.seats.forEach((seat, index) => seat.setSeat(others[index]));
  }
}
