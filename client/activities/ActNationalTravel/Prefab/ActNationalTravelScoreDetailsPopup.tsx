import { prefab } from "engine";
import { LogSheet } from "client/activities/TeamUp/Blocks/popups";
import { PairScoreLog } from "client/activities/TeamUp/Scripts/Popups/PairScoreLog";

export default prefab(PairScoreLog, {}, <LogSheet theme="ActNationalTravel" title="游玩值明细" />);
