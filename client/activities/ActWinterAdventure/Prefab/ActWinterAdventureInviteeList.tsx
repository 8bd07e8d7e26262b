/*
 * Makes the friend list for inviting, which stays open afterwards.
 */
import { inviteListPopup } from "client/activities/TeamUp/Blocks/popups";

export default inviteListPopup("ActWinterAdventure", "ActWinterAdventureInviteSuccess", {
  button: "邀请组队",
  empty: "还没有好友哦~",
  staysOpen: true,
});
