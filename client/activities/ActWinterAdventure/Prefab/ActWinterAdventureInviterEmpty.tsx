/*
 * Makes the notice for when no invitation is waiting.
 */
import { noticePopup } from "client/activities/TeamUp/Blocks/popups";

export default noticePopup("ActWinterAdventure", "组队信息", "暂无组队信息～");
