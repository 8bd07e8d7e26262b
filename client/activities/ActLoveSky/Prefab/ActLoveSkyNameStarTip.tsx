/*
 * Explains that a ring is needed before a star can be named, and shows that ring as a reward cell.
 * ActLoveSky opens it in place of the naming popup while the star state is the default one.
 */
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { RewardType } from "client/Scripts/Service/ActReward";
import { tipPopup } from "../Blocks/tip";

const MUSE_RING = 8;

export default tipPopup(
  "命名星星",
  <>
    <Picture frame="Common|Texture/glow" size={[300, 300]} y={160} />
    <RewardCell reward={{ type: RewardType.Ring, id: MUSE_RING }} size={200} ground={null} y={160} />
    <Text text="缪斯宇宙戒指" bold fontSize={36} color={0x7c57c9} y={46} />
    <Text
      text={"前往使用缪斯宇宙戒指\n即可在誓言星空中拥有\n自己的一颗星星"}
      bold
      fontSize={30}
      lineHeight={46}
      y={-74}
    />
  </>,
);
