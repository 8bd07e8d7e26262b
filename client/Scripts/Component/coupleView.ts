import { MarryState } from "client/Scripts/Service/Enums";
import { LoverStage } from "client/Scripts/Service/Interface";
import { Account } from "client/Scripts/Store/Account";
import { UI } from "client/Scripts/UI2/UIOptions";

/** How things stand between a player and the partner, as the server tells it. */
export interface CoupleRecord {
  marry_info: {
    state: MarryState;
    uid: number;
    mate_uid: number;
    cur_ring: number;
    ring_list?: number[];
    bg_img?: string;
    bless_value?: number;
    marry_day_count?: number;
  };
  propose_info?: { id?: number; send_uid: number; recv_uid: number; ring_id: number };
  divorce_info?: { send_uid: number };
  /** The sum of both partners' guard values. */
  love_value?: number;
}

/** Where a tap on one of a couple leads. A proposal is only for the two to see. */
export function coupleView({ marry_info, propose_info, divorce_info }: CoupleRecord, tapped: number) {
  const self = Account.getUid();
  const { state, uid, mate_uid: mateUid, cur_ring: ringId, bg_img: bannerUrl } = marry_info;
  if (state === MarryState.Proposing && tapped === self && propose_info) {
    const { send_uid, recv_uid, ring_id } = propose_info;
    const proposal = { uid: send_uid, mateUid: recv_uid, ringId: ring_id, stage: LoverStage.WaitConfirm };
    return { view: UI.LoverHome, params: proposal };
  }
  if (state === MarryState.Default || state === MarryState.Proposing) {
    return { view: UI.LoverTypeChoose, params: undefined };
  }
  const home = { uid, mateUid, ringId, stage: LoverStage.Married, bannerUrl };
  if (state !== MarryState.Divorcing) return { view: UI.LoverHome, params: home };
  return {
    view: UI.LoverHome,
    params: { ...home, isDivorcing: divorce_info?.send_uid === self },
  };
}
