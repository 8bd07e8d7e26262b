/*
 * Builds the layer for picking a target player: a shade, a ribbon with a prompt that TargetChoice
 * can rewrite, and an answer clock below. Its zIndex of 1 lifts it over siblings left at 0.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { AnswerClock } from "../../Blocks/clock";
import { TargetChoice } from "../../Scripts/Seats/TargetChoice";

export default prefab(
  TargetChoice,
  {},
  <node name="ChoosePlayerMask" zIndex={1}>
    <Shade />
    <Picture name="ribbon" frame="Common|Texture/ribbon_blue" sliced size={[540, 104]} y={50} />
    <Text
      name="ChoosePlayerTip"
      title
      text="请指定一名玩家"
      fontSize={48}
      y={58}
      label={wire(TargetChoice).tipLabel}
    />
    <AnswerClock y={-56} />
  </node>,
);
