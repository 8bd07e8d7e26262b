/*
 * Makes the list of inviters, which closes once it is empty.
 */
import { inviterListPopup } from "client/activities/TeamUp/Blocks/popups";

export default inviterListPopup("ActWinterAdventure", "#邀请你组队参与奇遇同行活动！", {
  closesWhenEmpty: true,
  hasShortNames: true,
  acceptedText: "组队成功～",
  refusedText: "已拒绝",
});
