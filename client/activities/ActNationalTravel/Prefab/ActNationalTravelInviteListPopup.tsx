/*
 * Lists players to invite, and names `ActNationalTravelInviteSuccPopup` as the popup that follows.
 */
import { inviteListPopup } from "client/activities/TeamUp/Blocks/popups";

export default inviteListPopup("ActNationalTravel", "ActNationalTravelInviteSuccPopup");
