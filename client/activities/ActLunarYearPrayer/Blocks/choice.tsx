import type { Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";

export const theme = "ActLunarYearPrayer";
export const texture = (name: string) => `${theme}|Texture/${name}`;

/** The two grounds of a cell that can be chosen; `markChosen` shows one. */
export function ChoiceGround({ size }: { size: readonly [number, number] }): Content {
  return (
    <>
      <Picture name="icon_unselect" frame="Common|Texture/row" sliced size={size} />
      <Picture name="icon_select" frame={texture("chosen")} sliced size={size}>
        <Picture frame="Activity|Texture/tick" scale={0.7} x={size[0] / 2 - 14} y={size[1] / 2 - 12} />
      </Picture>
    </>
  );
}
