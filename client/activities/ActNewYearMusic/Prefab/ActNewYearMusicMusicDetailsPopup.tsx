import { prefab } from "engine";
import { LogSheet } from "client/activities/TeamUp/Blocks/popups";
import { PairScoreLog } from "client/activities/TeamUp/Scripts/Popups/PairScoreLog";

export default prefab(
  PairScoreLog,
  {},
  <LogSheet theme="ActNewYearMusic" title="音符明细" empty="这里空空如也～" />,
);
