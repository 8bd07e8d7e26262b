/*
 * Makes the popup that warns of the reset score before leaving.
 */
import { leavePopup } from "client/activities/TeamUp/Blocks/popups";

export default leavePopup("ActWinterAdventure", "解除组队当前奇遇值清零!重新组队将重新累计!", {
  button: "解除组队",
  doneText: "解除组队成功",
});
