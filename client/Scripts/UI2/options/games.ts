import { mergeTables } from "client/FirstScene/scripts/mergeTables";
import type { VEzevBindPopup, VEzevMoveTipPopup } from "client/games/DiziVive/Scripts/Popup/questions";
import type { VEzevGameOverPopup } from "client/games/DiziVive/Scripts/Popup/VEzevGameOverPopup";
import type { VEzevGameStartPopup } from "client/games/DiziVive/Scripts/Popup/VEzevGameStartPopup";
import type { VEzevSettingPopup } from "client/games/DiziVive/Scripts/Popup/VEzevSettingPopup";
import type { VEzevGuidePopup } from "client/games/DiziViveGuide/Scripts/VEzevGuidePopup";
import type {
  RodUroGameOverPopup,
  RodUroSelfSettlementPopup,
} from "client/games/RodUro/Scripts/Popup/settlement";
import type { RodUroGuidePopup } from "client/games/RodUroGuide/Scripts/RodUroGuidePopup";
import { UILayer } from "../types";
import { popup, within } from "../UIType";

/** The four game modes. */
export const gamesViews = mergeTables(
  within("DiziVive/Prefab/Popup", {
    VEzevBindPopup: popup<VEzevBindPopup>({ animation: null, closeOnModalTap: false }),
    VEzevGameOverPopup: popup<VEzevGameOverPopup>({
      animation: null,
      closeOnModalTap: false,
      layer: UILayer.BaseLayer,
    }),
    VEzevSettingPopup: popup<VEzevSettingPopup>({ animation: null, closeOnModalTap: false }),
    VEzevMoveTipPopup: popup<VEzevMoveTipPopup>({ animation: null, closeOnModalTap: false }),
    VEzevGameStartPopup: popup<VEzevGameStartPopup>({
      modal: false,
      animation: null,
      closeOnModalTap: false,
      layer: UILayer.BaseLayer,
    }),
  }),
  within("DiziViveGuide", {
    VEzevGuidePopup: popup<VEzevGuidePopup>({ animation: null, autoRelease: true, closeOnModalTap: false }),
  }),
  within("RodUro/Prefab/Popup", {
    RodUroGameOverPopup: popup<RodUroGameOverPopup>({
      animation: null,
      autoRelease: true,
      closeOnModalTap: false,
      layer: UILayer.BaseLayer,
    }),
    RodUroSelfSettlementPopup: popup<RodUroSelfSettlementPopup>({
      animation: null,
      autoRelease: true,
      closeOnModalTap: false,
      layer: UILayer.BaseLayer,
    }),
  }),
  within("RodUroGuide", {
    RodUroGuidePopup: popup<RodUroGuidePopup>({ autoRelease: true, closeOnModalTap: false }),
  }),
);
