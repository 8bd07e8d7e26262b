import { component, Component, stopTweens, tween, type SpriteFrame } from "engine";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { observe } from "client/Scripts/Utils/observe";
import type { PartySeat } from "client/social/Party/Scripts/Seat/PartySeat";
import { PartySeatUser } from "client/social/Party/Scripts/Seat/PartySeatUser";

export const MAX_AUDIENCE_COUNT = 8;
/** The strip's y, from the view's upper edge. */
export const AUDIENCE_Y = { pending: -933, playing: -1038 };

/** The room's first seats under the table, with marks on the owner and on those who play. */
@component("AudienceLayer")
export class AudienceLayer extends Component {
  seats: PartySeat[] = [];
  sprOnwer!: SpriteFrame;
  sprGamer!: SpriteFrame;

  override onLoad(): void {
    observe(this, this.refreshLayer);
  }

  /** Runs by itself when the seats change; the game calls it when its players have changed. */
  refreshLayer(): void {
    const { seatList, owner } = PartyStore.roomInfo;
    for (const [index, seat] of this.seats.entries()) {
      const uid = seatList[index]?.uid ?? 0;
      seat.setSeat(seatList[index]);
      const user = seat.user.need(PartySeatUser);
      user.setTag(uid === owner ? this.sprOnwer : null);
      user.setTag2(uid && this.isGamer(uid) ? this.sprGamer : null);
    }
  }

  /** Moves the strip. The view's height follows it. */
  adaptLayerPos(state: keyof typeof AUDIENCE_Y, animate = false): void {
    const y = AUDIENCE_Y[state];
    stopTweens(this.node);
    if (animate) tween(this.node).to(0.167, { y }, { easing: "sineInOut" }).start();
    else this.node.y = y;
  }

  protected isGamer(uid: number): boolean {
    return PartyStore.isPartyGamer(uid);
  }
}
