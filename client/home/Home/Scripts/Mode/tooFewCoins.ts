import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

/** Toasts the shortage and opens the store, or the free card on hosts with ads. */
export function tooFewCoins(): void {
  uiManager.toast("金币不足");
  if (platform.isAdPlatform) uiManager.open(UI.FlipCard);
  else uiManager.open(UI.Store, { tab: "Resource" });
}
