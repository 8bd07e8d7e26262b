import { component, type Label } from "engine";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";
import { RequestAlert } from "./RequestAlert";

const RejectTotalTime = 5;

export interface SeatRequest {
  tid: number;
  fromUid: number;
  nickname?: string;
}

/** Asks the player to swap seats with another member of the room. */
@component("ChangeSeatAlert")
export class ChangeSeatAlert extends RequestAlert<SeatRequest> {
  tipLabel!: Label;
  private tid = 0;
  private fromUid = 0;

  override init({ tid, fromUid, nickname = "" }: SeatRequest): void {
    this.tid = tid;
    this.fromUid = fromUid;
    this.tipLabel.text = `${nickname} 申请与你调换座位`;
    this.startCountdown(RejectTotalTime);
  }

  protected rejectText(seconds: number): string {
    return `拒绝 ${seconds}s`;
  }

  protected async reply(isAccept: boolean): Promise<void> {
    await zozSocket.acceptSwitch({ tid: this.tid, fromUid: this.fromUid, isAccept });
  }

  onAgreeClick(): void {
    this.answer(true);
  }

  onRejectClick(): void {
    this.answer(false);
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ChangeSeatAlert: ChangeSeatAlert;
  }
}
