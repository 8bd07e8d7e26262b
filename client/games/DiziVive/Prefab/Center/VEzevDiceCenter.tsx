/*
 * Shows the dice with a line of text below.
 */
import { prefab, wire } from "engine";
import { GOLD, Line } from "../../Blocks/center";
import { VEzevDiceCenter } from "../../Scripts/Center/VEzevDiceCenter";

const $ = wire(VEzevDiceCenter);

/**
 * Frames are listed by pips from one, so a roll of 4 is found at index 3.
 */
export default prefab(
  VEzevDiceCenter,
  { diceFrames: [1, 2, 3, 4, 5, 6].map((pips) => `DiziVive|Texture/Game/dice${pips}`) },
  <node name="VEzevDiceCenter">
    <node ref={$.diceRoot} name="diceRoot" />
    <Line name="labToast" fontSize={27} color={GOLD} y={-90} label={$.labToast} />
  </node>,
);
