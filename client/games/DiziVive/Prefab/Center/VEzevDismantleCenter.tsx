/*
 * Lists bombs under a shovel and a heading, in the three rows that `BombList` builds. The height
 * of 56 is given twice, to the row and to its plate, and both must agree.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { BombList, BombOwner, GOLD, Line } from "../../Blocks/center";
import { VEzevDismantleCenter } from "../../Scripts/Center/bombLists";

const $ = wire(VEzevDismantleCenter);

export default prefab(
  VEzevDismantleCenter,
  {},
  <node name="VEzevDismantleCenter">
    <BombList
      heading={[
        <Picture name="shovel" frame="DiziVive|Texture/Game/shovel" size={[76, 76]} angle={-35} />,
        <Line name="labDes" fontSize={28} color={GOLD} label={$.labDes} />,
      ]}
      row={<BombOwner height={56} />}
      height={56}
    />
  </node>,
);
