import { component, Component } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";
import { tapsOn } from "../track";

const track = tapsOn("发现页");

/** What the pages of the tab root have in common: the check-in, and how they open views. */
@component("BaseTab")
export class BaseTab extends Component {
  async onClickCheckIn(): Promise<void> {
    const { uiManager, uiUtil } = services;
    track("每日签到");
    uiUtil.showLoading();
    const [error, record] = await Api.getCheckInInfo(adFields());
    if (!error) return uiManager.openInQueue(UI.CheckIn, record);
    uiManager.toast(error.getMessage());
    uiUtil.hideLoading();
  }

  async showCheckInIfNotCheckIn(): Promise<void> {
    const [error, record] = await Api.getCheckInInfo();
    if (error) return services.uiManager.toast(error.getMessage());
    if (record.today_check || !this.valid) return;
    services.uiManager.openInQueue(UI.CheckIn, record, { isUnasked: true });
  }

  uiOpen(name: UIName, params?: unknown): void {
    services.uiManager.deleteRecordIfExist(UI.InviteFriend);
    services.uiManager.open(name, params);
  }
}

/** Where a video doubles the reward, the server wants to know the host. */
function adFields() {
  const { isAdPlatform, isQQ, isOPPO } = services.platform;
  if (!isAdPlatform) return {};
  return { platform: isQQ ? 3 : isOPPO ? 9 : 10, is_video: true };
}
