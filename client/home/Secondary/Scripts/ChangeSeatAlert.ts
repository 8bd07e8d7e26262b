/*
 * Shows another member's request to swap seats and carries the player's decision to the socket.
 * Both buttons go through the inherited `answer`, while `reply` builds the request from the
 * route's params. The alert also closes by itself once the store shows another team or a running
 * game.
 */
import { component, type Label } from "engine";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UserCache } from "client/Scripts/Store/UserCache";
import { observe, react } from "client/Scripts/Utils/observe";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { RequestAlert } from "./RequestAlert";

export interface SeatRequest {
  tid: number;
  fromUid: number;
  nickname?: string;
}

/** Asks the player to swap seats with another member of the room. */
@component("ChangeSeatAlert")
export class ChangeSeatAlert extends RequestAlert<SeatRequest> {
  tipLabel!: Label;
  protected readonly patience = 5;

  override init(request: SeatRequest): void {
    super.init(request);
    const { tid, fromUid, nickname = "" } = request;
    observe(this, () => {
      // The cached nickname wins over the one sent with the request. With neither, the text begins
      // with the blank before the Chinese words.
      this.tipLabel.text = `${UserCache.getUserInfo(fromUid)?.nickname ?? nickname} 申请与你调换座位`;
    });
    // Outside the room, and in its game, there are no seats to swap.
    react(
      this,
      () => TeamStore.teamInfo.tid === tid && !TeamStore.isGaming,
      (isInRoom) => isInRoom || this.close(),
    );
  }

  protected rejectText(seconds: number): string {
    return `拒绝 ${seconds}s`;
  }

  protected async reply(isAccept: boolean): Promise<void> {
    const { tid, fromUid } = this.route.params;
    await zozSocket.acceptSwitch({ tid, fromUid, isAccept });
  }

  onAgreeClick(): void {
    this.answer(true);
  }

  onRejectClick(): void {
    this.answer(false);
  }
}
