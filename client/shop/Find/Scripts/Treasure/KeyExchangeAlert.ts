import { component, type TouchEvent } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

/** Where the player gets more keys. */
@component("KeyExchangeAlert")
export class KeyExchangeAlert extends UIView {
  /** There is no guard against repeats: tapping three times buys three packs. */
  async onBuyClick(_touch: TouchEvent, keys: string): Promise<void> {
    const [error, answer] = await withSpinner(Api.exchangeKey(Number(keys)), 0);
    if (error) return void UIView.checkApiError(error);
    uiManager.toast(`成功兑换${keys}把钥匙`);
    Account.setKeyNum(answer.box_key_num);
    Account.setDiamond(answer.diamond);
  }

  /** Where nothing is sold, the daily tasks give keys. */
  onTasksClick(): void {
    this.replaceBy(UI.DailyTask);
  }
}
