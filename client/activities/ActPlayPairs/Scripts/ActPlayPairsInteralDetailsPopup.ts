/*
 * Supplies the shared log popup with this activity's points, replacing only the step that fetches
 * them.
 */
import { component } from "engine";
import { ActScoreLog, NEWEST_PAGE, type Log } from "client/activities/Activity/Scripts/ActScoreLog";
import { ApiAct } from "client/Scripts/Service/ApiAct";

/** This log has a route of its own. */
@component("ActPlayPairsInteralDetailsPopup")
export class ActPlayPairsInteralDetailsPopup extends ActScoreLog {
  protected override fetchLog() {
    return ApiAct.getPlayPairsIntegralDetails(NEWEST_PAGE);
  }
}

/**
 * Merges the route into the shared table, which gives its fields and its answer their types.
 */
declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/get_520_score_log": { fields: { last_log_id: number }; answer: Log };
  }
}
