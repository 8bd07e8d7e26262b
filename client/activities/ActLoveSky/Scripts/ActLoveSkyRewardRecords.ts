import { component, type Label, type Node } from "engine";
import { scoreLogText } from "client/activities/Activity/Scripts/ActScoreLog";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";

/** How the own star came by its value. */
@component("ActLoveSkyRewardRecords")
export class ActLoveSkyRewardRecords extends UIView<{ act_id: number }> {
  summary!: Label;
  log!: Label;
  placeholder!: Node;

  override async beforeEnter(): Promise<boolean> {
    const [error, answer] = await ApiAct.getActScoreLog(this.route.params);
    if (error) uiManager.toast(error.getMessage());
    if (error || !this.valid) return false;
    const { click_star_num = 0, click_star_score = 0 } = answer.extra_info ?? {};
    this.log.text = scoreLogText(answer.log_list);
    this.summary.text = `你的星光被仰望了${click_star_num}次, 增加了${click_star_score}星辰值`;
    this.summary.node.active = !!this.log.text;
    this.placeholder.active = !this.log.text;
    return true;
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActLoveSkyRewardRecords: ActLoveSkyRewardRecords;
  }
}
