import { coupleView } from "client/Scripts/Component/coupleView";
import { Api } from "client/Scripts/Service/Api";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { granted } from "client/Scripts/ZozAdaptor/showRefusal";
import { withSpinner } from "./util/spinner";

/** Opens a player's nest. Nothing opens if the view that asked has been destroyed meanwhile. */
export async function openNest(uid: number, asker?: { readonly valid: boolean }): Promise<void> {
  const couple = await granted(withSpinner(Api.getMarriageInfo({ target_uid: uid })));
  if (!couple) return;
  const { view, params } = coupleView(couple, uid);
  if (asker?.valid ?? true) await uiManager.open(view, params);
}
