/*
 * Lays out the centre notice that asks for a bomb throw. The first line's wording comes from the
 * component, while the second has its text here and is wired by ref.
 */
import { prefab, wire } from "engine";
import { Emblem, GOLD, Line } from "../../Blocks/center";
import { VEzevTriggerFireZadoCenter } from "../../Scripts/Center/announcements";

const $ = wire(VEzevTriggerFireZadoCenter);

export default prefab(
  VEzevTriggerFireZadoCenter,
  {},
  <node name="VEzevTriggerFireZadoCenter">
    <Emblem frame="DiziVive|Texture/Center/cannon" />
    <Line name="lab1" y={-62} label={$.lab1} />
    <Line ref={$.lab2} name="lab2" text="请投掷炸弹" fontSize={30} color={GOLD} y={-108} />
  </node>,
);
