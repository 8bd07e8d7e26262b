/*
 * Draws the treasure pictures from shapes of the art kit, keyed by texture path.
 */
import * as kit from "tools/art/kit";

const { at, icon, stack, turned } = kit;

const key = (size: number) => icon("key", size);
/**
 * An 80 by 42 pill turned 12 degrees spans about 87 by 58, so the 92 by 60 rooms below just hold
 * it.
 */
const discount = (text: string) =>
  turned(12, stack(kit.pill("red", 80, 42), kit.words(text, 26, "#fff", 2.5)));

export default {
  "Texture/Treasure/key1": kit.heap(key, 1),
  "Texture/Treasure/key10": kit.heap(key, 3),
  "Texture/Treasure/key100": kit.resized(
    160,
    stack(kit.room(200, 200), kit.chest("red", "yellow", kit.resized(140, kit.heap(key, 6)))),
  ),
  "Texture/Treasure/9zhe": stack(kit.room(92, 60), discount("9折")),
  "Texture/Treasure/8zhe": stack(kit.room(92, 60), discount("8折")),
  "Texture/Treasure/plate": kit.modePlate("purple", 610, 236, kit.beams(124, 112, 640, 0.14)),
  "Texture/Treasure/fragment": stack(kit.room(48, 48), at(0, 0, icon("puzzle-piece", 46))),
} satisfies kit.Art;
