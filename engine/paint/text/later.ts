import type { Node } from "../../core/node";
import { Mark } from "../../core/marks";
import { stage } from "../../core/stage";

/** Design units around the screen. Letters may reach so far out of their node's box. */
const MARGIN = 60;
/** Texts off the screen that are drawn in one frame. */
const PER_FRAME = 2;

/** Texts that have not been drawn yet, each with whether its turn has come. */
const waiting = new Map<Node, boolean>();

/**
 * Whether a text may be drawn for the first time now. One that lies off the screen, as most of a long page's do,
 * waits for a later frame; its node is marked when its turn comes or it moves into sight.
 */
export function isDue(node: Node): boolean {
  const due = waiting.get(node) || isInSight(node);
  if (due) waiting.delete(node);
  else waiting.set(node, false);
  return due;
}

function isInSight({ worldBox: { x, y, width, height } }: Node): boolean {
  const { size } = stage;
  return x < size.width + MARGIN && y < size.height + MARGIN && x + width > -MARGIN && y + height > -MARGIN;
}

stage.events.on("frame-end", () => {
  let turns = PER_FRAME;
  for (const [node, hasTurn] of waiting) {
    if (!node.valid) waiting.delete(node);
    else if (!hasTurn && (turns-- > 0 || isInSight(node))) {
      waiting.set(node, true);
      node.mark(Mark.content);
    }
  }
});
