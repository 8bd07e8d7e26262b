/*
 * Shows the points log in the shared log sheet; the script only chooses the request.
 */
import { prefab } from "engine";
import { LogSheet } from "client/activities/Activity/Blocks/listPopups";
import { ActPlayPairsInteralDetailsPopup } from "../Scripts/ActPlayPairsInteralDetailsPopup";

export default prefab(
  ActPlayPairsInteralDetailsPopup,
  {},
  <LogSheet theme="ActPlayPairs" title="积分明细" empty="暂无积分明细" />,
);
