import { jsBridge } from "client/FirstScene/scripts/JsBridge";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { runHooks } from "client/Scripts/hooks";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { followServer } from "client/Scripts/Whereabouts/whereabouts";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/**
 * From before the first connection on, the no-network hint shows while there is none, and the player is told when the
 * sign-in ends, and signs in anew.
 */
export function watchConnection(): void {
  ZozEmitter.on(NetStateEvents.Reachable, showHint);
  ZozEmitter.on(NetStateEvents.SignedOut, signInAnew);
}

/** After each later connection the client catches up with the server: the pushes of the time between are lost. */
export function followReturns(): void {
  ZozEmitter.on(NetStateEvents.ReconnectSuccess, followServer);
  ZozEmitter.on(NetStateEvents.MoveFailed, followServer);
}

function showHint(isReachable: boolean): void {
  if (isReachable) UIUtil.getInstance().hideNoNetworkHint();
  else UIUtil.getInstance().showNoNetworkHint();
}

async function signInAnew(desc: string): Promise<void> {
  runHooks("signedOut");
  jsBridge.logoutCustomerService();
  const notice = { title: "提示", desc, showCancel: false, modal: true, isMessage: true };
  // The same may have been told once more since.
  if ((await UIUtil.getInstance().showConfirm(notice)) === null) return;
  StorageUtil.removeItem(StorageType.AuthInfo);
  platform.relaunch();
}
