import { component, markup, type Label, type RichContent, type RichText } from "engine";
import { ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import type { ActScoreLog as Entry } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import type { Result } from "client/Scripts/Service/http";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { DateUtil } from "client/Scripts/Utils/DateUtil";
import { Need } from "client/Scripts/Utils/need";
import { formatDate2 } from "client/Scripts/Utils/util/time";
import { ListPopup } from "./ListPopup";

export type Log = AnswerOf<"/act_api/get_act_score_log">;

/** The `last_log_id` that asks a paged route for its newest entries. */
export const NEWEST_PAGE = -1;

/** How the player's points in an activity came about, the newest first. It does not open if its request fails. */
@component("ActScoreLog")
export class ActScoreLog<Params extends { act_id: number } = { act_id: number }> extends ListPopup<
  Entry,
  Params
> {
  /** A line above the entries, for subclasses. It is hidden with an empty log. */
  summary: Label | null = null;

  /** The others of a team earn points too. */
  private readonly answer = new Need(
    this,
    () => this.fetchLog(),
    () => this.loaded && this.showLog(),
    {
      tells: true,
    },
  );

  /** It is there before the popup opens. */
  protected get log(): Log {
    return this.answer.answer!;
  }

  override async beforeEnter(): Promise<boolean> {
    await this.answer.ask();
    return !!this.log;
  }

  override init(): void {
    this.showLog();
  }

  protected showLog(): void {
    const entries = this.log.log_list ?? [];
    this.showRows(entries);
    if (this.summary) this.summary.node.parent!.active = entries.length > 0;
  }

  protected fetchLog(): Promise<Result<Log>> {
    return ApiAct.getActScoreLog({ act_id: this.route.params.act_id });
  }
}

@component("ActScoreLogRow")
export class ActScoreLogRow extends ShowNode<Entry> {
  labTime!: Label;
  labDesc!: RichText;
  /** The time reads "05月20日21:45:06" in place of "5月20日 21:45:06". */
  padsDate = false;
  /** Follows each entry. */
  suffix: RichContent = "";

  initShow({ update_time: time, desc }: Entry): void {
    this.labTime.text = this.padsDate ? DateUtil.formatDate(time, "MM月DD日HH:mm:ss") : formatDate2(time);
    this.labDesc.text = markup`${desc}${this.suffix}`;
  }
}
