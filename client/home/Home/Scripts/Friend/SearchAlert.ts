/*
 * Turns the typed text into a number and finds a player or a clan by it, depending on the type
 * given at opening. A player's number is checked only for its form, and the popup closes before
 * the profile opens. A clan is asked of the server first, and the popup stays open for another try
 * unless that is granted.
 */
import { component, type EditBox, type Label } from "engine";
import { Api } from "client/Scripts/Service/Api";
import { SearchAlertType } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { granted } from "client/Scripts/Utils/carriedOut";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { withSpinner } from "client/Scripts/Utils/util/spinner";

const texts = {
  [SearchAlertType.Player]: { title: "搜索玩家", placeholder: "请输入玩家ID" },
  [SearchAlertType.Team]: { title: "搜索战队", placeholder: "请输入战队ID" },
};

/** Finds a player or a clan by the id. */
@component("SearchAlert")
export class SearchAlert extends UIView<{ type: SearchAlertType }> {
  title!: Label;
  input!: EditBox;
  private type = SearchAlertType.Player;

  override init({ type }: { type: SearchAlertType }): void {
    this.type = type;
    this.title.text = texts[type].title;
    this.input.placeholder = texts[type].placeholder;
  }

  onBtnClick(): unknown {
    // Blank text becomes 0 and letters become NaN, which lets the clan search tell a missing id
    // from a malformed one.
    const id = Number(this.input.text.trim());
    return this.type === SearchAlertType.Team ? this.searchTeam(id) : this.searchPlayer(id);
  }

  private searchPlayer(uid: number): void {
    // Beyond the safe integers neighbouring ids would round to the same number.
    if (!Number.isSafeInteger(uid) || uid <= 0) return uiManager.toast("请输入正确的玩家id");
    this.close();
    UIUtil.getInstance().showUserInfo(uid);
  }

  @noRepeat()
  private async searchTeam(tid: number): Promise<void> {
    // Has to come before the next check: NaN is falsy too, so "abc" would be reported as empty.
    if (Number.isNaN(tid)) return uiManager.toast("战队ID只能是数字");
    if (!tid) return uiManager.toast("战队ID不能为空");
    if (!(await granted(withSpinner(Api.getTeamInfo(tid))))) return;
    uiManager.open(UI.Team, { tid });
    this.close();
  }
}
