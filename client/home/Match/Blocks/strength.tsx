/*
 * Shows the player's strength on a pill that is a button as a whole. `StrengthCounter` sits on it,
 * writes the label and takes the tap.
 */
import { wire, type Content, type NodeProps } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { StrengthCounter } from "../Scripts/StrengthCounter";

/**
 * Joins the label and the tap below to the `StrengthCounter` inside the button.
 */
const $ = wire(StrengthCounter);

/**
 * The plus ends at 61 + 20 = 81, just inside the pill's half width of 83, so a larger one would
 * stick out.
 */
export function Strength(place: Pick<NodeProps, "x" | "y">): Content {
  return (
    <PictureButton
      name="strength"
      frame="Common|Texture/pill"
      sliced
      size={[166, 48]}
      click={$.onClickStrength}
      {...place}
    >
      <StrengthCounter />
      <Picture frame="Match|Texture/strength" x={-60} />
      <Text bold color={0xffffff} x={2} label={$.strengthLabel} />
      <Picture frame="Common|Texture/plus" size={[40, 40]} x={61} />
    </PictureButton>
  );
}
