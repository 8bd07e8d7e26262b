/*
 * Shows cards being dealt in the center. The banner and its text share `specialNode`, so the
 * script can switch them as one, and the card back stays hidden until the script needs it.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Line, SpecialBanner } from "../../Blocks/center";
import { VEzevDealCardCenter } from "../../Scripts/Center/cards";

const $ = wire(VEzevDealCardCenter);

export default prefab(
  VEzevDealCardCenter,
  {},
  <node name="VEzevDealCardCenter">
    <node ref={$.specialNode} name="specialNode">
      <SpecialBanner />
      <Line name="labDes" lines={2} fontSize={24} y={-126} label={$.labDes} />
    </node>
    <Picture
      ref={$.cardBack}
      name="back"
      frame="DiziVive|Texture/Game/card_back"
      size={[110, 154]}
      active={false}
    />
    <node ref={$.cardRoot} name="cardRoot" y={8} />
  </node>,
);
