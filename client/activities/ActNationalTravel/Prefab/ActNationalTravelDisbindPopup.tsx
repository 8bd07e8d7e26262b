/*
 * Warns, before a pair splits up, that its 游玩值 returns to zero.
 */
import { leavePopup } from "client/activities/TeamUp/Blocks/popups";

export default leavePopup("ActNationalTravel", "解除组队当前游玩值清零!重新组队\n将重新累计!");
