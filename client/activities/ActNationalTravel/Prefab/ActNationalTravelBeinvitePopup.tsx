/*
 * Lists the players whose invitations to the trip wait for an answer.
 */
import { inviterListPopup } from "client/activities/TeamUp/Blocks/popups";

export default inviterListPopup("ActNationalTravel", "#邀请你组队参与城市旅行活动！");
