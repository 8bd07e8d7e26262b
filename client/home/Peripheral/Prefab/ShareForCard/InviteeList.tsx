/*
 * Builds the invitee list from the shared invitee prefab, driven by ShareTaskInviteList.
 */
import { inviteeListPrefab } from "client/activities/InviteNew/Blocks/invitees";
import { ShareTaskInviteList } from "../../Scripts/Share/ShareTaskInviteList";

export default inviteeListPrefab(ShareTaskInviteList);
