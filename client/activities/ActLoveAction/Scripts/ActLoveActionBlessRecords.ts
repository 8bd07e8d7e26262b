/*
 * Loads the player's activities before the sheet is entered and deals the day's leaves out to its
 * rows. beforeEnter asks through the Need, and show receives the answer, picks this activity's
 * record and passes the leaves on by index.
 */
import { component } from "engine";
import { LOVE_ACTION, type ActivityItem } from "client/Scripts/Service/ActRecords";
import { ApiAct } from "client/Scripts/Service/ApiAct";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";
import type { ActLoveActionBlessRecordItem } from "./ActLoveActionBlessRecordItem";
import type { BlessStanding } from "./records";

/** Today's three leaves, and who answered them. */
@component("ActLoveActionBlessRecords")
export class ActLoveActionBlessRecords extends UIView {
  rows: ActLoveActionBlessRecordItem[] = [];
  private readonly records = new Need(this, () => ApiAct.getActUserInfo(), this.show, {
    tells: true,
  });

  /**
   * Yields false when there is no answer to draw from.
   */
  override async beforeEnter(): Promise<boolean> {
    await this.records.ask();
    return !!this.records.answer;
  }

  private show({ act_array }: { act_array: ActivityItem[] }): void {
    const record = act_array.find(({ act_id }) => act_id === LOVE_ACTION);
    const standing = (record as ActivityItem<BlessStanding> | undefined)?.special_act;
    // With one leaf passed, the rows at 1 and 2 get undefined, which setData draws as leaves still
    // to be passed. Every row must be called, or it would keep the layout's raw texts.
    for (const [index, row] of this.rows.entries()) row.setData(standing?.match_info?.[index]);
  }
}
