import { component, Component } from "engine";
import { Api } from "client/Scripts/Service/Api";
import type { HomeStatus } from "client/Scripts/Service/routes/account";
import { adFields } from "client/Scripts/Service/routes/client";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI, type UIName } from "client/Scripts/UI2/UIOptions";
import type { OpenArgs } from "client/Scripts/UI2/UIViews";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { withSpinner } from "client/Scripts/Utils/util/spinner";
import { untilAnswered } from "client/Scripts/Utils/untilAnswered";
import { tapsOn } from "../track";

const track = tapsOn("发现页");

/** The base of the tab root's pages: the hooks that the root calls, the check-in entry and `uiOpen`. */
@component("BaseTab")
export class BaseTab extends Component {
  /** Called when the player switches to this page, with the last home status. */
  onShown(_status: HomeStatus | null): void {}

  /** Called on the current page when the tab root is the top view again. */
  onTop(): void {}

  /** Called with each new home status on every built page, shown or hidden. */
  onStatus(_status: HomeStatus): void {}

  @noRepeat()
  async onClickCheckIn(): Promise<void> {
    track("每日签到");
    const record = await granted(withSpinner(Api.getCheckInInfo(adFields())));
    // The player may have gone on to a lobby meanwhile.
    if (record && this.running) uiManager.openInQueue(UI.CheckIn, record);
  }

  /** The player has not asked for it, so a busy server is asked again without a word. */
  async showCheckInIfNotCheckIn(): Promise<void> {
    const fetchRecord = async () => (await Api.getCheckInInfo())[1];
    const record = await untilAnswered(fetchRecord, () => this.running);
    if (!record || record.today_check) return;
    uiManager.openInQueue(UI.CheckIn, record, { isUnasked: true });
  }

  uiOpen<Name extends UIName>(name: Name, ...args: OpenArgs<Name>): void {
    uiManager.deleteRecordIfExist(UI.InviteFriend);
    uiManager.open(name, ...args);
  }
}
