import { component, Component } from "engine";
import { Api } from "client/Scripts/Service/Api";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { adPlatformCode } from "client/Scripts/Service/routes/client";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";
import type { OpenArgs } from "client/Scripts/UI2/UIViews";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { tapsOn } from "../track";

const track = tapsOn("发现页");

/** A page of the tab root: what the root tells it, the check-in, and how it opens views. */
@component("BaseTab")
export class BaseTab extends Component {
  /** The player has switched to this page. The status is the last one that came. */
  onShown(_status: HomeStatus | null): void {}

  /** The player is back from another view, and this page is the one in sight. */
  onTop(): void {}

  /** Every page that is built gets each new status, in sight or not. */
  onStatus(_status: HomeStatus): void {}

  async onClickCheckIn(): Promise<void> {
    const uiUtil = UIUtil.getInstance();
    track("每日签到");
    uiUtil.showLoading();
    const [error, record] = await Api.getCheckInInfo(adFields());
    if (!error) return void uiManager.openInQueue(UI.CheckIn, record);
    uiManager.toast(error.getMessage());
    uiUtil.hideLoading();
  }

  async showCheckInIfNotCheckIn(): Promise<void> {
    const [error, record] = await Api.getCheckInInfo();
    if (error) return uiManager.toast(error.getMessage());
    if (record.today_check || !this.valid) return;
    uiManager.openInQueue(UI.CheckIn, record, { isUnasked: true });
  }

  uiOpen<Name extends UIName>(name: Name, ...args: OpenArgs<Name>): void {
    uiManager.deleteRecordIfExist(UI.InviteFriend);
    uiManager.open(name, ...args);
  }
}

/** Where a video doubles the reward, the server wants to know the host. */
function adFields() {
  const platform = adPlatformCode();
  return platform ? { platform, is_video: true } : {};
}
