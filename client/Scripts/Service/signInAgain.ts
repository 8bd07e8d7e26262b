import { deviceNow } from "engine";
import { EFixType } from "client/FirstScene/scripts/EnterGuard/EFixType";
import { EnterGuardMgr } from "client/FirstScene/scripts/EnterGuard/EnterGuardMgr";
import { services } from "client/FirstScene/scripts/services";
import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";

/** Refusals within this many milliseconds count as one failure. */
const IN_A_ROW_MS = 60_000;

/** When this run of the client last acted on a refusal. */
let actedAt = 0;

/**
 * Handles code 401 by restarting the client to sign in again. If that has just been tried, it offers the
 * repair.
 */
export function signInAgain(): void {
  StorageUtil.removeItem(StorageType.AuthInfo);
  if (isRecent(actedAt)) return;
  const wasTried = isRecent(StorageUtil.getItem<number>(StorageType.SignInRefusedAt) ?? 0);
  actedAt = deviceNow();
  StorageUtil.setItem(StorageType.SignInRefusedAt, actedAt);
  if (wasTried) EnterGuardMgr.ins.showFixConfirm(EFixType.LOAD_ERROR, "401");
  else services.platform.relaunch();
}

function isRecent(time: number): boolean {
  return Math.abs(deviceNow() - time) < IN_A_ROW_MS;
}
