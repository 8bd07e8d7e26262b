/*
 * Builds the popup that lists changes of the heartbeat points. The suffix names icon_heart2 inside
 * its markup, so that picture is also passed in images.
 */
import { markup, prefab } from "engine";
import { LogSheet } from "client/activities/Activity/Blocks/listPopups";
import { ActHeartbeatDetailsPopup } from "../Scripts/ActHeartbeatDetailsPopup";

export default prefab(
  ActHeartbeatDetailsPopup,
  {},
  <LogSheet
    theme="ActHeartbeat"
    title="心动值明细"
    empty="暂无心动值明细"
    suffix={markup`<img src='icon_heart2' align=center offset=2/>`}
    images={["ActHeartbeat|Texture/icon_heart2"]}
  />,
);
