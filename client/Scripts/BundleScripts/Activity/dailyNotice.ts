import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { serverNow } from "client/Scripts/Service/serverTime";

/** Notices count their days in UTC. */
export function noticeDay(): string {
  // oxlint-disable-next-line bundles/clock -- a day of UTC is the same in every zone
  return new Date(serverNow()).toISOString().slice(0, 10);
}

/** Where the day of an activity's last notice is kept; without an id, that of the carousel's. */
export function noticeKey(actId?: number): string {
  return actId === undefined ? StorageType.LastActAlertDate : `${StorageType.LastActAlertDate}_${actId}`;
}

export function isNoticeDue(actId?: number): boolean {
  return StorageUtil.getItem(noticeKey(actId)) !== noticeDay();
}
