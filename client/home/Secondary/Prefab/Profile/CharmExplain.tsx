/*
 * Explains charm and lists the amount at which each level begins. It needs no script of its own,
 * as UIView already offers close.
 */
import { BlockInput, prefab, wire } from "engine";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { UIView } from "client/Scripts/UI2/UIView2";
import { charmLevels } from "client/Scripts/Utils/util/numbers";

/**
 * The zero put in front is where the first level starts, so charm_1 stands beside 0 and charm_2
 * beside the first entry of charmLevels. Adding a threshold therefore calls for one more charm
 * texture. Three cells of 180 with two gaps of 12 fill the box's width of 564.
 */
export default prefab(
  UIView,
  {},
  <node name="CharmExplain" size={[650, 900]}>
    <Popup name="panel" title="魅力值" size={[650, 900]} close={wire(UIView).close}>
      <BlockInput />
      <Text
        text="魅力值可以彰显玩家的受欢迎程度，收到礼物越多，魅力值越高。"
        bold
        lineHeight={42}
        size={[540, 96]}
        y={336}
      />
      <ScrollBox name="levels" size={[564, 676]} y={-68} columns={3} gap={12}>
        {[0, ...charmLevels].map((from, index) => (
          <Picture frame="Common|Texture/row" sliced size={[180, 140]}>
            <Picture frame={`Common|Texture/Level/charm_${index + 1}`} y={22} />
            <Text text={String(from)} bold fontSize={26} size={[160, 36]} y={-38} />
          </Picture>
        ))}
      </ScrollBox>
    </Popup>
  </node>,
);
