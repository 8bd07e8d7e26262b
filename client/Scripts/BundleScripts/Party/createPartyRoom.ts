import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

/** Only adults who have shown who they are may open a room to everybody. One dialog at a time. */
export const createPartyRoom = noRepeat()(async function (options?: {
  defaultRoomType: number;
}): Promise<void> {
  const uiUtil = UIUtil.getInstance();
  if (Account.isVerified()) {
    if (Account.isAdult()) await uiManager.open(UI.PartyCreate, options);
    else uiManager.toast("实名年龄小于18岁无法创建派对房间");
    return;
  }
  const wants = await uiManager.confirm({
    desc: "实名认证后才可创建派对房间",
    cancelText: "我知道了",
    confirmText: "去实名",
  });
  // Whoever closes the dialog has changed their mind.
  if (wants) await uiUtil.showCertificationDialog("创建语音房").catch(() => undefined);
});
