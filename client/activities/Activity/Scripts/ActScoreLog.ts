import { component, type Label, type Node } from "engine";
import type { ActScoreLog as Entry } from "client/Scripts/Service/ActRecords";
import { UIView } from "client/Scripts/UI2/UIView2";
import { DateUtil } from "client/Scripts/Utils/DateUtil";

/** How the player's points in an activity came about. */
@component("ActScoreLog")
export class ActScoreLog extends UIView<{ scoreLog?: string }> {
  scoreLog!: Label;
  placeholder!: Node;

  override init({ scoreLog = "" }: { scoreLog?: string } = {}): void {
    this.placeholder.active = !scoreLog;
    this.scoreLog.node.active = !!scoreLog;
    this.scoreLog.text = scoreLog;
  }
}

export function scoreLogText(entries: readonly Entry[] = []): string {
  return entries
    .map(({ update_time, desc }) => `${DateUtil.formatDate(update_time, "MM月DD日HH:mm:ss")}\n${desc}`)
    .join("\n\n");
}
