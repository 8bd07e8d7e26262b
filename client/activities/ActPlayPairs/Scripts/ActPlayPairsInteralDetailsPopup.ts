import { component } from "engine";
import { NEWEST_PAGE, PairScoreLog, type Log } from "client/activities/TeamUp/Scripts/Popups/PairScoreLog";
import { ApiAct } from "client/Scripts/Service/ApiAct";

/** This log has a route of its own. */
@component("ActPlayPairsInteralDetailsPopup")
export class ActPlayPairsInteralDetailsPopup extends PairScoreLog {
  protected override fetchLog() {
    return ApiAct.getPlayPairsIntegralDetails(NEWEST_PAGE);
  }
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/act_api/get_520_score_log": { fields: { last_log_id: number }; answer: Log };
  }
}
