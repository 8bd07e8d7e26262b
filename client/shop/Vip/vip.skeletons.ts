/*
 * Describes a fox head that sways between two groups of notes, with mirrored poses at 0 and 0.5 of
 * a one-second movement.
 */
import * as kit from "tools/art/kit";
import { circle, outlined, path } from "tools/art/kit/shapes";
import type { Skeletons } from "tools/skeleton/recipe";

/**
 * `side` is 1 or -1 and flips every turn and shift except the head's vertical 8.
 */
const sway = (side: number) =>
  ({
    head: { turn: 12 * side, move: [-10 * side, 8], picture: side > 0 ? "happy" : "open" },
    left: { move: [0, 14 * side], turn: 14 * side },
    right: { move: [0, -14 * side], turn: -14 * side },
  }) as const;

/**
 * `stems` must be non-empty and ascending, because the bar runs from the first to the last: for
 * [28, 58] from 22 to 59, the outer edges of both stems. A single stem gets a curved flag instead.
 */
const notes = (stems: number[]): kit.Picture => {
  const drawn = stems.map((x) => circle(x - 8, 50, 9, "#fff6c8") + path(`M${x - 6} 14h7v36h-7Z`, "#fff6c8"));
  const [first, last] = [stems[0]! - 6, stems.at(-1)! + 1];
  const flag =
    stems.length > 1 ? `M${first} 10H${last}v12H${first}Z` : `M${first} 10q4 12 22 14v10q-14 0 -22 -8Z`;
  return kit.picture(72, 68, outlined(drawn.join("") + path(flag, "#fff6c8"), 3.5));
};

export default {
  "Spine/dancer": {
    limbs: {
      ground: { pictures: { ground: kit.avatarGround(210) } },
      head: {
        pictures: {
          open: kit.resized(170, kit.foxHead(["open", "smile"])),
          happy: kit.resized(170, kit.foxHead(["happy", "laugh"])),
        },
      },
      left: { at: [-160, 20], pictures: { note: notes([34]) } },
      right: { at: [160, 20], pictures: { notes: notes([28, 58]) } },
    },
    movements: {
      animation: {
        seconds: 1,
        returns: true,
        poses: [
          [0, sway(1)],
          [0.5, sway(-1)],
        ],
      },
    },
  },
} satisfies Skeletons;
