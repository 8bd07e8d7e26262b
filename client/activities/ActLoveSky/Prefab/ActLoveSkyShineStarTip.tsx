/*
 * Explains how a named star gains value and shows how it looks at each level, with the thresholds
 * taken from LEVEL_SCORES.
 */
import { Skeleton } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { texture } from "../Blocks/star";
import { tipPopup } from "../Blocks/tip";
import { LEVEL_SCORES } from "../Scripts/ActLoveSkyConfig";

const lines = [
  "成功命名星星后",
  "每消耗100钻石可获得100星辰值，并生成10点星光",
  "其他玩家每领取1点星光，你可以获得1点星辰值",
  `星辰达到${LEVEL_SCORES.join("、")}，星星样式也会`,
  "更加闪耀",
];

/**
 * The leading 0 adds level 1 to the four thresholds, which makes five columns: 0 plays `lv1` at x
 * -208, and 77777 plays `lv5` at x 208.
 */
export default tipPopup(
  "增加星辰",
  <>
    <Picture frame={texture("night")} sliced size={[560, 190]} y={164}>
      {[0, ...LEVEL_SCORES].map((score, at) => (
        <node x={(at - 2) * 104}>
          <node scale={0.62} y={16}>
            <Skeleton data="ActLoveSky|Spine/star" skin="橙色" animation={`lv${at + 1}`} />
          </node>
          <Text text={String(score)} bold fontSize={22} color={0xfff2b0} y={-56} />
        </node>
      ))}
    </Picture>
    <Text text={lines.join("\n")} fontSize={22} lineHeight={42} y={-56} />
  </>,
);
