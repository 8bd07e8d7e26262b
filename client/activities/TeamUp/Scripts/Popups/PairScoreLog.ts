import { component, type Label, type RichText } from "engine";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { ActScoreLog } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { formatDate2 } from "client/Scripts/Utils/util/time";
import { ListPopup } from "./ListPopup";

export type Log = AnswerOf<"/act_api/get_act_score_log">;

/** For the logs whose routes have pages. */
export const NEWEST_PAGE = -1;

/** How the points came about, the newest first. It opens only with its log in hand. */
@component("PairScoreLog")
export class PairScoreLog extends ListPopup<ActScoreLog, { act_id: number }> {
  protected log!: Log;

  override async beforeEnter(): Promise<boolean> {
    const [error, log] = await this.fetchLog();
    if (error) uiManager.toast(error.getMessage());
    else this.log = log;
    return !error;
  }

  override init(): void {
    this.showRows(this.log.log_list ?? []);
  }

  protected fetchLog(): Promise<Result<Log>> {
    return ApiAct.getActScoreLog({ act_id: this.route.params.act_id });
  }
}

@component("PairScoreLogRow")
export class PairScoreLogRow extends ShowNode<ActScoreLog> {
  labTime!: Label;
  labDesc!: RichText;
  /** For `DateUtil`; without one the time reads "5月20日 21:45:06". */
  timePattern = "";
  /** Markup after each entry. */
  suffix = "";

  initShow({ update_time: time, desc }: ActScoreLog): void {
    this.labTime.text = this.timePattern ? DateUtil.formatDate(time, this.timePattern) : formatDate2(time);
    this.labDesc.text = desc + this.suffix;
  }
}
