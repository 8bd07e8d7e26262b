import { StorageType } from "client/FirstScene/scripts/StorageType";
import { StorageUtil } from "client/FirstScene/scripts/StorageUtil";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Auth } from "client/Scripts/Utils/Auth";
import { Emitter } from "client/Scripts/Utils/Emitter";
import { Util } from "client/Scripts/Utils/Util";
import { homeSequence } from "../homeSequence";

/** A new player is welcomed; others are reminded of the check-in, once a day. */
export function checkNewbieTask(remind: () => unknown): void {
  const fetching = updateNoviceTaskInfo();
  homeSequence.announce(async () => {
    const record = await fetching;
    if (!record) return;
    if (!record.have_pop_window) {
      Account.isInNewbieGuide = true;
      uiManager.openInQueue(UI.Welcome, undefined, { isUnasked: true });
    }
    if (!Account.isInNewbieGuide && (await isCheckInDue())) await remind();
  });
}

export async function updateNoviceTaskInfo(): Promise<{ have_pop_window?: boolean } | null> {
  const [error, record] = await Api.getNewbieTaskList();
  if (error) return null;
  Account.setNewbieTaskInfo(record);
  Emitter.fire(CustomMessage.UpdateNoviceTaskNode);
  return record;
}

/** The check-in is due unless its popup has been shown today. */
async function isCheckInDue(): Promise<boolean> {
  if (!(await Auth.isAuth("userInfo"))) return false;
  const isToday = StorageUtil.getItem(StorageType.CheckInDate) === Util.getDateString();
  return !isToday && uiManager.isTopUI(UI.TabRoot);
}
