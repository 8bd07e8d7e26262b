/*
 * Builds the star value log from the shared LogSheet, whose summary line the script fills in.
 */
import { prefab } from "engine";
import { LogSheet } from "client/activities/Activity/Blocks/listPopups";
import { ActLoveSkyRewardRecords } from "../Scripts/ActLoveSkyRewardRecords";

export default prefab(
  ActLoveSkyRewardRecords,
  {},
  <LogSheet theme="ActLoveSky" title="星辰值明细" empty="暂无记录" hasSummary padsDate />,
);
