/*
 * Lays out the confirmation dialog with the shared QuestionPanel, whose parts reach Confirm
 * through its question field.
 */
import { prefab, wire } from "engine";
import { QuestionPanel } from "client/Common/Blocks/question";
import { Confirm } from "client/Scripts/Component/Confirm";

export default prefab(
  Confirm,
  {},
  <node name="Confirm" size={[610, 500]}>
    <QuestionPanel bundle="Common" question={wire(Confirm).question} />
  </node>,
);
