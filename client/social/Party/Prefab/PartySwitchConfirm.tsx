/*
 * Lays out the dialog that PartyCreate opens before saving a different room type.
 */
import { prefab } from "engine";
import { CONFIRM_SIZE, ConfirmPanel } from "../Blocks/confirm";
import { PartySwitchConfirm } from "../Scripts/PartyConfirms";

export default prefab(
  PartySwitchConfirm,
  {},
  <node name="PartySwitchConfirm" size={CONFIRM_SIZE}>
    <ConfirmPanel text="" />
  </node>,
);
