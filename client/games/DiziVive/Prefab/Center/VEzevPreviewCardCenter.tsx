/*
 * Shows a card's picture above its description.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Emblem, Line } from "../../Blocks/center";
import { VEzevPreviewCardCenter } from "../../Scripts/Center/cards";

const $ = wire(VEzevPreviewCardCenter);

/**
 * The given size narrows the text to 300 but keeps the height `Line` would choose: 4 lines of 30,
 * plus 4.
 */
export default prefab(
  VEzevPreviewCardCenter,
  {},
  <node name="VEzevPreviewCardCenter">
    <Emblem y={62}>
      <Picture name="card" size={[135, 189]} sprite={$.sprCard} />
    </Emblem>
    <Line name="labCardDes" lines={4} fontSize={23} size={[300, 124]} y={-102} label={$.labCardDes} />
  </node>,
);
