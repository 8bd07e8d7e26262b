import { UILayer } from "../types";
import { popup } from "../UIType";

/** The four game modes. */
export const gamesViews = {
  // DiziVive
  VEzevBindPopup: popup("DiziVive", "Prefab/Popup/VEzevBindPopup", {
    animation: null,
    closeOnModalTap: false,
  }),
  VEzevGameOverPopup: popup("DiziVive", "Prefab/Popup/VEzevGameOverPopup", {
    animation: null,
    closeOnModalTap: false,
    layer: UILayer.BaseLayer,
  }),
  VEzevSettingPopup: popup("DiziVive", "Prefab/Popup/VEzevSettingPopup", {
    animation: null,
    closeOnModalTap: false,
  }),
  VEzevMoveTipPopup: popup("DiziVive", "Prefab/Popup/VEzevMoveTipPopup", {
    animation: null,
    closeOnModalTap: false,
  }),
  VEzevGameStartPopup: popup("DiziVive", "Prefab/Popup/VEzevGameStartPopup", {
    modal: false,
    animation: null,
    closeOnModalTap: false,
    layer: UILayer.BaseLayer,
  }),

  // DiziViveGuide
  VEzevGuidePopup: popup("DiziViveGuide", "Prefab/VEzevGuidePopup", {
    animation: null,
    autoRelease: true,
    closeOnModalTap: false,
  }),

  // RodUro
  RodUroGameOverPopup: popup("RodUro", "Prefab/Popup/RodUroGameOverPopup", {
    animation: null,
    autoRelease: true,
    closeOnModalTap: false,
    layer: UILayer.BaseLayer,
  }),
  RodUroSelfSettlementPopup: popup("RodUro", "Prefab/Popup/RodUroSelfSettlementPopup", {
    animation: null,
    autoRelease: true,
    closeOnModalTap: false,
    layer: UILayer.BaseLayer,
  }),

  // RodUroGuide
  RodUroGuidePopup: popup("RodUroGuide", "Prefab/RodUroGuidePopup", {
    autoRelease: true,
    closeOnModalTap: false,
  }),
};
