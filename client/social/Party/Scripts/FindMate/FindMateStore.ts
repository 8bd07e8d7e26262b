import { makeAutoObservable, observableRef } from "mobx";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";

/** Places in the room's list of seats. The owner's is 0, and the audience follows the choosers. */
export const GUEST_SEAT = 1;
export const FIRST_CHOOSER_SEAT = 2;

const NO_ROUND: tmproom.FindMateInfo = {
  rid: 0,
  state: tmproom.FindMateState.FMS_Undefined,
  guestUid: 0,
  condition: "",
  giftId: 0,
  guestSelectUid: 0,
  chooseList: [],
};

/** The round of find-mate that runs in the player's room. */
class FindMateStoreClass {
  /** Every change replaces the whole record. */
  findMateInfo = NO_ROUND;

  constructor() {
    makeAutoObservable(this, { findMateInfo: observableRef });
  }

  get isGuest(): boolean {
    return Account.isSelf(this.findMateInfo.guestUid);
  }

  get isChooser(): boolean {
    return this.findMateInfo.chooseList.some(({ uid }) => Account.isSelf(uid));
  }

  /** The number of gifts that this user bids; 0 for a user who is no chooser. */
  bidOf(uid: number | undefined): number {
    return this.findMateInfo.chooseList.find((chooser) => chooser.uid === uid)?.giftNum ?? 0;
  }

  /** Without `info` the store goes back to having no round. */
  setFindMateInfo(info?: tmproom.FindMateInfo | null): void {
    this.findMateInfo = info ?? NO_ROUND;
  }

  /** Takes the round from a request's answer. False after a refusal, of which the player is told. */
  async adopt(request: Promise<{ body: tmproom.FmSyncRsp }>, failure: string): Promise<boolean> {
    try {
      this.setFindMateInfo((await request).body.gameInfo);
      return true;
    } catch (refusal) {
      showRefusal(refusal, failure);
      return false;
    }
  }
}

export const FindMateStore = new FindMateStoreClass();
