import { component } from "engine";
import { ActScoreLog } from "client/activities/Activity/Scripts/ActScoreLog";

/** The log of the own star's value, under how often others have taken its light. */
@component("ActLoveSkyRewardRecords")
export class ActLoveSkyRewardRecords extends ActScoreLog {
  protected override showLog(): void {
    super.showLog();
    const { click_star_num = 0, click_star_score = 0 } = this.log.extra_info ?? {};
    this.summary!.text = `你的星光被仰望了${click_star_num}次, 增加了${click_star_score}星辰值`;
  }
}
