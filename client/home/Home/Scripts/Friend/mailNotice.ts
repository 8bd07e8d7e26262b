import { Settings } from "client/FirstScene/scripts/Settings";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { StorageStore } from "client/Scripts/Store/StorageStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";

/** The server's number for notices of new mail. */
const MAIL = 2;
/** The player has switched off all notices at the host. */
const SWITCHED_OFF = 20004;
const HOW_TO = "请点击右上角胶囊，在设置中打开订阅权限";

/** Notices of new mail are offered on WeChat, until the player subscribes or dismisses the offer. */
export function isMailNoticeOffered(): boolean {
  const isDecided = StorageStore.isHideFriendMsgSetting() || Account.getSubscribeMessageInfo();
  return platform.isWeChat && !isDecided;
}

/** True once the player is subscribed. A refusal at the host is answered with a toast on how to allow notices. */
export async function subscribeToMail(): Promise<boolean> {
  const template = Settings.mailNoticeTemplate;
  try {
    const answers = await platform.requestSubscribeMessage([template]);
    if (answers[template] !== "accept") {
      uiManager.toast(`${HOW_TO}，并勾选「新邮件通知」`);
      return false;
    }
  } catch (error) {
    console.warn("No notices of new mail:", error);
    if ((error as { errCode?: number }).errCode === SWITCHED_OFF) uiManager.toast(HOW_TO);
    return false;
  }
  const [error] = await Api.reportSubscribeMessage(MAIL);
  if (!error) Account.setSubscribeMessageInfo(true);
  return !error;
}
