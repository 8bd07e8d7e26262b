/*
 * Lays out a centre notice with an event picture, a plain line and a smaller rich text under it;
 * the component fills in the wording of both.
 */
import { prefab, wire } from "engine";
import { Emblem, Line, Rich } from "../../Blocks/center";
import { VEzevTriggerRandomEventCenter } from "../../Scripts/Center/announcements";

const $ = wire(VEzevTriggerRandomEventCenter);

export default prefab(
  VEzevTriggerRandomEventCenter,
  {},
  <node name="VEzevTriggerRandomEventCenter">
    <Emblem frame="DiziVive|Texture/Center/event" />
    <Line name="labDes1" y={-52} label={$.labDes1} />
    <Rich name="labDes2" fontSize={30} y={-102} text={$.labDes2} />
  </node>,
);
