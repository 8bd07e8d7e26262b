/*
 * Binds the shared layout of invitee lists to this activity's controller.
 */
import { inviteeListPrefab } from "../Blocks/invitees";
import { InviteeList } from "../Scripts/InviteeList";

export default inviteeListPrefab(InviteeList);
