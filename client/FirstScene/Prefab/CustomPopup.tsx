/*
 * Puts the shared question panel in a 610 by 500 node and wires it to the component's `question`.
 */
import { prefab, wire } from "engine";
import { QuestionPanel } from "client/Common/Blocks/question";
import { CustomPopup } from "../scripts/UI/CustomPopup";

export default prefab(
  CustomPopup,
  {},
  <node name="CustomPopup" size={[610, 500]}>
    <QuestionPanel bundle="FirstScene" question={wire(CustomPopup).question} />
  </node>,
);
