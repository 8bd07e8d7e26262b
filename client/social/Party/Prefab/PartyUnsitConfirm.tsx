/*
 * Lays out the dialog that asks a player to confirm standing up during a game.
 */
import { prefab } from "engine";
import { CONFIRM_SIZE, ConfirmPanel } from "../Blocks/confirm";
import { PartyUnsitConfirm } from "../Scripts/PartyConfirms";

export default prefab(
  PartyUnsitConfirm,
  {},
  <node name="PartyUnsitConfirm" size={CONFIRM_SIZE}>
    <ConfirmPanel text="你正在进行游戏，确认站起吗？" />
  </node>,
);
