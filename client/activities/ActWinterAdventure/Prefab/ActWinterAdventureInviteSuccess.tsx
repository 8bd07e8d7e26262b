/*
 * Makes the notice shown after an invitation has been sent.
 */
import { noticePopup } from "client/activities/TeamUp/Blocks/popups";

export default noticePopup("ActWinterAdventure", "邀请组队", "邀请发送成功～\n请提醒好友确认组队～");
