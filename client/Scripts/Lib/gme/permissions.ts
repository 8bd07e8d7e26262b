import { Log } from "client/FirstScene/scripts/Log";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { sleep } from "client/Scripts/Utils/util/time";
import type { VoiceLog } from "./VoiceLog";

const PAGE_OPENS_MS = 1000;

/** Asks for whichever of microphone and camera is missing; hosts require both for a voice room. */
export async function checkPermissions(log: VoiceLog): Promise<boolean> {
  const { haveCamera, haveMic } = await grantedPermissions();
  log.report("checkAndReqPermission", "permission", { haveCamera, haveMic });
  Log.tag("Voip").info({ msg: "checkAndReqPermission", haveCamera, haveMic });
  if (haveCamera && haveMic) return true;
  showPermissionAlert(log);
  return (
    (haveMic || (await reqPermission("record", log))) && (haveCamera || (await reqPermission("camera", log)))
  );
}

export async function grantedPermissions(): Promise<{ haveCamera: boolean; haveMic: boolean }> {
  const { authSetting } = await platform.getSetting();
  return { haveCamera: !!authSetting["scope.camera"], haveMic: !!authSetting["scope.record"] };
}

/** Explains why the host is about to ask. It does not wait for the player to close it. */
export function showPermissionAlert(log: VoiceLog, force = false): void {
  if (!force && StorageUtil.getItem(StorageType.VoipPermissionApplyShowed)) return;
  StorageUtil.setItem(StorageType.VoipPermissionApplyShowed, true);
  const explain = () => uiManager.confirm({}, UI.VoipPermissionApply);
  // Voice is first joined while a room's page is on its way in, and no dialog opens meanwhile.
  explain()
    .catch(() => sleep(PAGE_OPENS_MS).then(explain))
    .catch((error: unknown) => log.report("showPermissionAlert", "failed", { error }));
}

export async function reqPermission(permission: string, log: VoiceLog): Promise<boolean> {
  try {
    await platform.authorize(permission);
    log.report("reqPermission", "granted", { permission });
    return true;
  } catch (error) {
    log.report("reqPermission", "denied", { permission, error });
    return false;
  }
}
