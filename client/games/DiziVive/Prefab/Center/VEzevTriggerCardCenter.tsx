/*
 * Lays out a centre notice: a cards picture, a bind tag and two text lines whose wording is left
 * to the component, which gets both labels through the wire.
 */
import { prefab, wire } from "engine";
import { BindTag, Emblem, GOLD, Line } from "../../Blocks/center";
import { VEzevTriggerCardCenter } from "../../Scripts/Center/announcements";

const $ = wire(VEzevTriggerCardCenter);

export default prefab(
  VEzevTriggerCardCenter,
  {},
  <node name="VEzevTriggerCardCenter">
    <Emblem name="cardNode" frame="DiziVive|Texture/Center/cards" y={46} />
    <BindTag ref={$.labBind} />
    <Line name="lab1" y={-70} label={$.lab1} />
    <Line name="lab2" fontSize={30} color={GOLD} y={-114} label={$.lab2} />
  </node>,
);
