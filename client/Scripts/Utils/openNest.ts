import { Api } from "client/Scripts/Service/Api";
import { MarryState } from "client/Scripts/Service/Enums";
import { LoverStage } from "client/Scripts/Service/Interface";
import type { CoupleRecord } from "client/Scripts/Service/routes/lover";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { granted } from "client/Scripts/Utils/carriedOut";
import { withSpinner } from "./util/spinner";

/** Opens a player's nest. Nothing opens if the view that asked has been destroyed meanwhile. */
export async function openNest(uid: number, asker?: { readonly valid: boolean }): Promise<void> {
  const couple = await granted(withSpinner(Api.getMarriageInfo({ target_uid: uid })));
  if (!couple) return;
  if (asker && !asker.valid) return;
  const nest = nestOf(couple, uid);
  await (nest ? uiManager.open(UI.LoverHome, nest) : uiManager.open(UI.LoverTypeChoose));
}

/** The nest that a tap on one of a couple opens, if there is one. A proposal is only for the two to see. */
export function nestOf({ marry_info, propose_info, divorce_info }: CoupleRecord, tapped: number) {
  const self = Account.getUid();
  const { state, uid, mate_uid: mateUid, cur_ring: ringId, bg_img: bannerUrl } = marry_info;
  if (state === MarryState.Proposing && tapped === self && propose_info) {
    const { send_uid, recv_uid, ring_id } = propose_info;
    return { uid: send_uid, mateUid: recv_uid, ringId: ring_id, stage: LoverStage.WaitConfirm };
  }
  if (state === MarryState.Default || state === MarryState.Proposing) return null;
  const home = { uid, mateUid, ringId, stage: LoverStage.Married, bannerUrl };
  if (state !== MarryState.Divorcing) return home;
  return { ...home, isDivorcing: divorce_info?.send_uid === self };
}
