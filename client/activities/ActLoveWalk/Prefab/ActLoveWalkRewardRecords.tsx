/*
 * Shows the couple's token log with a summary, or a hint while it is empty.
 */
import { prefab } from "engine";
import { LogSheet } from "client/activities/Activity/Blocks/listPopups";
import { ActLoveWalkRewardRecords } from "../Scripts/ActLoveWalkRewardRecords";

export default prefab(
  ActLoveWalkRewardRecords,
  {},
  <LogSheet theme="ActLoveWalk" title="信物明细" empty="暂无信物明细，请前往参与活动" hasSummary padsDate />,
);
