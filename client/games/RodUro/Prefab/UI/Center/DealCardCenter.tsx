/*
 * Builds the fan of five places to which cards are dealt.
 */
import { prefab, wire } from "engine";
import { RodUroDealCardCenter } from "../../../Scripts/Center/RodUroDealCardCenter";

const $ = wire(RodUroDealCardCenter);

/**
 * For steps -2 to 2, x runs from -124 to 124; the middle place is at -180 and the outer ones at
 * -208, turned by 18 either way.
 */
export default prefab(
  RodUroDealCardCenter,
  {},
  <node name="DealCardCenter">
    <node ref={$.cardRoot} name="cardRoot">
      {[-2, -1, 0, 1, 2].map((step) => (
        <node ref={$.locations} name="location" x={step * 62} y={-180 - 7 * step ** 2} angle={step * -9} />
      ))}
    </node>
  </node>,
);
