import { prefab } from "engine";
import { LogSheet } from "client/activities/TeamUp/Blocks/popups";
import { ActHeartbeatDetailsPopup } from "../Scripts/ActHeartbeatDetailsPopup";

export default prefab(
  ActHeartbeatDetailsPopup,
  {},
  <LogSheet
    theme="ActHeartbeat"
    title="心动值明细"
    empty="暂无心动值明细"
    row={{ suffix: "<img src='icon_heart2' align=center offset=2/>" }}
    images={["ActHeartbeat|Texture/icon_heart2"]}
  />,
);
