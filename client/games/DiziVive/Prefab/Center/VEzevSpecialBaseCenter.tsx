/*
 * Announces a special event about a base, which the script puts under `baseRoot`, inside the
 * emblem, so that both pop up together.
 */
import { prefab, wire } from "engine";
import { Emblem, Line, SpecialBanner } from "../../Blocks/center";
import { VEzevSpecialBaseCenter } from "../../Scripts/Center/bases";

const $ = wire(VEzevSpecialBaseCenter);

export default prefab(
  VEzevSpecialBaseCenter,
  {},
  <node name="VEzevSpecialBaseCenter">
    <Emblem y={14}>
      <node ref={$.baseRoot} name="baseRoot" scale={0.9} />
    </Emblem>
    <SpecialBanner />
    <Line name="labToast" lines={2} y={-120} label={$.labDes} />
  </node>,
);
