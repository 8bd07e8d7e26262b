/*
 * Builds the dialog that warns, before a move starts, that no more cards can be played this turn.
 * Its toggle offers to skip the question in future, and the component holds the toggle by ref to
 * read that choice.
 */
import { prefab, Toggle, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { Answers } from "../../Blocks/controls";
import { VEzevMoveTipPopup } from "../../Scripts/Popup/questions";

const $ = wire(VEzevMoveTipPopup);

/**
 * The tick is the toggle's mark and lies exactly over the empty box, so the two must keep the same
 * x.
 */
export default prefab(
  VEzevMoveTipPopup,
  {},
  <Popup name="VEzevMoveTipPopup" title="确认开始移动吗？" size={[660, 420]}>
    <Text name="text" text="开始移动后，本回合将无法再打出卡牌" fontSize={30} y={78} />
    <node name="toggle" size={[220, 64]} y={-4}>
      <Toggle ref={$.toggle} />
      <Picture name="box" frame="Common|Texture/checkbox_off" x={-76} />
      <Picture ref={wire(Toggle).mark} name="tick" frame="Common|Texture/checkbox_on" x={-76} />
      <Text name="caption" text="不再提示" fontSize={28} x={22} />
    </node>
    <Answers y={-116} confirm={$.onTouchConfirm} cancel={$.close} />
  </Popup>,
);
