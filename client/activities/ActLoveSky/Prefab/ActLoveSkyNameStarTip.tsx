import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { texture } from "../Blocks/star";
import { tipPopup } from "../Blocks/tip";

export default tipPopup(
  "命名星星",
  <>
    <Picture frame={texture("ring")} y={160} />
    <Text text="缪斯宇宙戒指" title fontSize={32} color={0xffd93b} y={50} />
    <Text
      text={"前往使用缪斯宇宙戒指\n即可在誓言星空中拥有\n自己的一颗星星"}
      bold
      fontSize={30}
      lineHeight={46}
      y={-74}
    />
  </>,
);
