import { services } from "client/FirstScene/scripts/services";
import { UI } from "client/Scripts/UI2/UIOptions";

/** Says so, and shows where there are more. */
export function tooFewCoins(): void {
  const { uiManager, platform } = services;
  uiManager.toast("金币不足");
  if (platform.isAdPlatform) uiManager.open(UI.FlipCard);
  else uiManager.open(UI.Store, { tab: "Resource" });
}
