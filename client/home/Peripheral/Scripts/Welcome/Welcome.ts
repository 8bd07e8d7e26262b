/*
 * Sends the answer of a new player to the server and to tracking, then leads on. Both buttons go
 * through report first, as the view is left right after it.
 */
import { component } from "engine";
import { TDEvent, thinkingDataUtil } from "client/FirstScene/scripts/ThinkingDataUtil";
import { startTutorial } from "client/Scripts/Loading/tutorial";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";

/** Asks a new player whether they have played before. */
@component("Welcome")
export class Welcome extends UIView {
  /**
   * For one who has played before: the list of tasks if the account has one, otherwise nothing
   * more than closing.
   */
  openTaskList(): void {
    this.report(true);
    if (Account.getNewbieTaskInfo()?.have_task) this.replaceBy(UI.ReturnTaskList, { animate: true });
    else this.close();
  }

  @noRepeat()
  openGameGuide(): Promise<void> {
    this.report(false);
    return startTutorial("Example");
  }

  /**
   * The answer is also kept in the account's own record, without waiting for the server, so the
   * client need not ask for it again.
   */
  private report(is_old_user: boolean): void {
    const btn_name = is_old_user ? "玩过了" : "没玩过";
    thinkingDataUtil.track(TDEvent.AppClick, { screen_name: "登录引导弹窗", btn_name });
    Api.reportUserExperience({ is_old_user });
    Account.setNewbieTaskInfo({ is_old_user });
  }
}
