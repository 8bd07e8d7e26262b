/*
 * Tells the client's other parts when the app leaves the front and when it returns. Both ways end
 * in hooks, and the enter time kept in `Account` is what the reported duration is counted from.
 */
import { deviceNow } from "engine";
import { runHooks } from "client/Scripts/hooks";
import type { LaunchOptions } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Account } from "client/Scripts/Store/Account";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { LaunchUtil } from "./LaunchUtil";

/** The app is in front again. What the host says about permissions must not hold up the reconnect. */
export async function handleOnShow(options?: LaunchOptions): Promise<void> {
  // On Douyin the duration thus counts from the last return.
  if (platform.isDouyin) Account.setEnterTimeStamp();
  // Not awaited: a link that fails is logged, and the hooks still run.
  LaunchUtil.onShow(options).catch((error: unknown) => console.error("LaunchUtil.onShow", error));
  const voiceAllowed = await mayTalk();
  runHooks("appShown", voiceAllowed);
}

export function handleOnHide(): void {
  platform.reportAnalytics("multi_game_exit", { game_duration: deviceNow() - Account.getEnterTimeStamp() });
  ZozEmitter.emit(NetStateEvents.Disconnect);
  runHooks("appHidden");
}

async function mayTalk(): Promise<boolean> {
  try {
    const { authSetting } = await platform.getSetting();
    // Both permissions are needed; a failed question counts as a no.
    return !!authSetting["scope.record"] && !!authSetting["scope.camera"];
  } catch (error) {
    console.error("getSetting", error);
    return false;
  }
}
