/*
 * Lays out a centre notice of one picture and one rich text below it; the component supplies the
 * text through the wired labDes.
 */
import { prefab, wire } from "engine";
import { Emblem, Rich } from "../../Blocks/center";
import { VEzevTriggerRampageCenter } from "../../Scripts/Center/announcements";

const $ = wire(VEzevTriggerRampageCenter);

export default prefab(
  VEzevTriggerRampageCenter,
  {},
  <node name="VEzevTriggerRampageCenter">
    <Emblem frame="DiziVive|Texture/Center/rampage" y={80} />
    <Rich name="labDes" y={-76} text={$.labDes} />
  </node>,
);
