import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Account, type NewbieTaskInfo } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Auth } from "client/Scripts/Utils/Auth";
import { Util } from "client/Scripts/Utils/Util";

/** A new player is welcomed; others are reminded of the check-in, once a day. */
export async function greet({ have_pop_window }: NewbieTaskInfo, remind: () => unknown): Promise<void> {
  if (!have_pop_window) {
    Account.isInNewbieGuide = true;
    uiManager.openInQueue(UI.Welcome, undefined, { isUnasked: true });
  }
  if (!Account.isInNewbieGuide && (await isCheckInDue())) await remind();
}

/** The check-in is due unless its popup has been shown today. */
async function isCheckInDue(): Promise<boolean> {
  if (!(await Auth.isAuth("userInfo"))) return false;
  const isToday = StorageUtil.getItem(StorageType.CheckInDate) === Util.getDateString();
  return !isToday && uiManager.isTopUI(UI.TabRoot);
}
