/*
 * Draws a single gift cell whose picture, name and count are wired to the `GiftWallSingleItem` on
 * its root. No ref to that component is handed out, so callers have to find it on the node.
 */
import { wire, type Content, type NodeProps } from "engine";
import { GiftWallSingleItem } from "../Scripts/Gift/GiftWallItem";
import { Picture } from "./picture";
import { Text } from "./text";

const $ = wire(GiftWallSingleItem);

export const WALL_CELL = [156, 176] as const;

/** One gift of a gift wall. */
export function WallCell(node: NodeProps): Content {
  // The count plate is anchored at its right edge, 6 units inside the cell, so a wider plate
  // extends to the left.
  return (
    <Picture name="WallCell" frame="Common|Texture/row" sliced size={WALL_CELL} {...node}>
      <GiftWallSingleItem />
      <Picture name="picture" size={[100, 100]} y={14} sprite={$.picture} />
      <Text fontSize={24} size={[140, 32]} y={-60} label={$.nameLabel} />
      <Picture
        ref={$.countBg}
        name="count"
        frame="Common|Texture/Gift/count"
        sliced
        size={[32, 32]}
        anchor={[1, 0.5]}
        x={72}
        y={66}
      >
        <Text bold fontSize={22} color={0xffffff} label={$.countLabel} />
      </Picture>
    </Picture>
  );
}
