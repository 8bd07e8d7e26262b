import { Log } from "client/FirstScene/scripts/Log";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { sleep } from "client/Scripts/Utils/util/time";
import type { VoiceLog } from "./VoiceLog";

const PAGE_OPENS_MS = 1000;

/** Hosts let nobody into a voice room without both. */
export async function checkPermissions(log: VoiceLog): Promise<boolean> {
  const { haveCamera, haveMic } = await granted();
  log.report("checkAndReqPermission", "permission", { haveCamera, haveMic });
  Log.tag("Voip").info({ msg: "checkAndReqPermission", haveCamera, haveMic });
  if (haveCamera && haveMic) return true;
  explainOnce(log);
  return (haveMic || (await request("record", log))) && (haveCamera || (await request("camera", log)));
}

export async function granted(): Promise<{ haveCamera: boolean; haveMic: boolean }> {
  const { authSetting } = await platform.getSetting();
  return { haveCamera: !!authSetting["scope.camera"], haveMic: !!authSetting["scope.record"] };
}

/** Why the host is about to ask. The player may read it while it asks. */
function explainOnce(log: VoiceLog): void {
  if (StorageUtil.getItem(StorageType.VoipPermissionApplyShowed)) return;
  StorageUtil.setItem(StorageType.VoipPermissionApplyShowed, true);
  const explain = () => uiManager.confirm({}, UI.VoipPermissionApply);
  // Voice is first joined while a room's page is on its way in, and no dialog opens meanwhile.
  explain()
    .catch(() => sleep(PAGE_OPENS_MS).then(explain))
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
