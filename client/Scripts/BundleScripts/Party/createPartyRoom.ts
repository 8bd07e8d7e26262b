import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { UIUtil } from "client/Scripts/Utils/UIUtil";

/** Opens the form for a new room. Only adults who have passed real-name verification get it. */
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
  // The dialog rejects when the player closes it, which needs no message.
  if (wants) await uiUtil.showCertificationDialog("创建语音房").catch(() => undefined);
});
