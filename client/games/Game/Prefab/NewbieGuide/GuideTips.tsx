/*
 * Builds a guide picture with no frame set here, swelling by 4 per cent every 1.4 seconds.
 */
import { prefab } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Loop, through } from "../../Blocks/motion";
import { Effect } from "../../Scripts/Effects/Effect";

export default prefab(
  Effect,
  {},
  <Picture name="GuideTips">
    <Loop seconds={1.4} tracks={{ scale: through(0, 1.4, 1, 1.04, 1) }} />
  </Picture>,
);
