import { Log } from "client/FirstScene/scripts/Log";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import type { VoiceLog } from "./VoiceLog";

/** Hosts let nobody into a voice room without both. */
export async function checkPermissions(log: VoiceLog): Promise<boolean> {
  const { authSetting } = await platform.getSetting();
  const haveCamera = !!authSetting["scope.camera"];
  const haveMic = !!authSetting["scope.record"];
  log.report("checkAndReqPermission", "permission", { haveCamera, haveMic });
  Log.tag("Voip").info({ msg: "checkAndReqPermission", haveCamera, haveMic });
  if (haveCamera && haveMic) return true;
  explainOnce(log);
  return (haveMic || (await request("record", log))) && (haveCamera || (await request("camera", log)));
}

/** Why the host is about to ask. The player may read it while it asks. */
function explainOnce(log: VoiceLog): void {
  if (StorageUtil.getItem(StorageType.VoipPermissionApplyShowed)) return;
  StorageUtil.setItem(StorageType.VoipPermissionApplyShowed, true);
  uiManager
    .confirm({}, UI.VoipPermissionApply)
    .catch((error: unknown) => log.report("showPermissionAlert", "failed", { error }));
}

async function request(permission: string, log: VoiceLog): Promise<boolean> {
  try {
    await platform.authorize(permission);
    log.report("reqPermission", "granted", { permission });
    return true;
  } catch (error) {
    log.report("reqPermission", "denied", { permission, error });
    return false;
  }
}
