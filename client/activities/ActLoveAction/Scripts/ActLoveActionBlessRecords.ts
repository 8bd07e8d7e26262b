import { component } from "engine";
import { fetchStanding } from "client/activities/Activity/Scripts/fetchStanding";
import { LOVE_ACTION } from "client/Scripts/Service/ActRecords";
import { UIView } from "client/Scripts/UI2/UIView2";
import type { ActLoveActionBlessRecordItem } from "./ActLoveActionBlessRecordItem";
import type { BlessStanding } from "./records";

/** Today's three leaves, and who answered them. */
@component("ActLoveActionBlessRecords")
export class ActLoveActionBlessRecords extends UIView {
  rows: ActLoveActionBlessRecordItem[] = [];

  override async beforeEnter(): Promise<boolean> {
    const standing = await fetchStanding<BlessStanding>(LOVE_ACTION);
    if (!standing || !this.valid) return false;
    for (const [index, row] of this.rows.entries()) row.setData(standing.match_info?.[index]);
    return true;
  }
}
