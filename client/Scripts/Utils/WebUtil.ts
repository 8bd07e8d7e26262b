/*
 * Builds the addresses of the game's web pages and opens them in the web view. Contact and report
 * pages take the player's data from Account at the moment of the call; the policy pages need only
 * a document id. Each way ends in show.
 */
import { Enviroment } from "client/FirstScene/scripts/Enviroment";
import { Settings } from "client/FirstScene/scripts/Settings";
import { Account } from "client/Scripts/Store/Account";
import { UIUtil } from "./UIUtil";

const { site, ids } = Settings.policies;

/** The game's pages on the web. */
export const WebUtil = {
  goContactUs(title = ""): void {
    const { uid, avatar, nickname } = Account.getUserInfo();
    // Encoded as a whole, since a nickname or title may hold characters such as & or # that would
    // cut the query short.
    const data = encodeURIComponent(JSON.stringify({ uid, avatar, nickname, title }));
    show(`${Enviroment.h5Domain}/contact.html?data=${data}`, "联系客服");
  },

  goReport(target: string | number): void {
    const { uid = "", sid = "" } = Account.getAuthInfo() ?? {};
    // Without a sign-in uid and sid are sent empty, and the report page still opens.
    const query = Object.entries({ uid, sid, target }).map(
      ([name, value]) => `${name}=${encodeURIComponent(value)}`,
    );
    show(`${Enviroment.h5Domain}/?${query.join("&")}#/report`, "举报");
  },

  goLogout: (): void => WebUtil.goContactUs(),
  goDeleteAccountStatement: () => showDocument(ids.deleteAccount, "注销账号"),
  goPrivacyPolicy: () => showDocument(ids.privacy, "隐私政策"),
  goUserAgreement: () => showDocument(ids.agreement, "用户协议"),
  goChildPolicy: () => showDocument(ids.children, "儿童隐私保护声明"),
  goThirdList: () => showDocument(ids.sharedSdks, "第三方共享清单（SDK）"),
  goPersonalInfo: () => showDocument(ids.personalInfo, "个人信息收集清单"),
};

function showDocument(id: string, title: string): void {
  show(`${site}/doc.html?id=${id}`, title);
}

function show(url: string, title: string): void {
  UIUtil.getInstance().showWebView(url, title);
}
