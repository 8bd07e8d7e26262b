/*
 * Finds the maker for a prefab of a skin's bundle. The path gives the effect's name, the bundle
 * gives the design, and the maker gets both.
 */
import type { Prefab } from "engine";
import { demandHand, demandLine } from "./Blocks/demand";
import { prediction, xRay } from "./Blocks/peeks";
import { play, transferOther, transferSelf } from "./Blocks/plays";
import { skinOf, type Skin } from "./Blocks/skin";
import { designIn } from "./Scripts/designs";

/** Every other effect is played between the piles. */
const makers: Record<string, (skin: Skin, name: string) => Prefab> = {
  persp: xRay,
  prediction,
  demand_hand: demandHand,
  demand_line: demandLine,
  transfer_self: transferSelf,
  transfer_other: transferOther,
};

export default function effectOf(bundle: string, path: string): Prefab {
  // “prefab/demand_hand” has a maker of its own, while “prefab/shuffle” is not in the table and
  // falls to `play`. The name also becomes that of the root node.
  const name = path.replace("prefab/", "");
  return (makers[name] ?? play)(skinOf(designIn(bundle)), name);
}
