import * as kit from "tools/art/kit";
import type { Skeletons } from "tools/skeleton/recipe";

const sway = (side: number) =>
  ({
    head: { turn: 12 * side, move: [-10 * side, 8], picture: side > 0 ? "happy" : "open" },
    left: { move: [0, 14 * side], turn: 14 * side },
    right: { move: [0, -14 * side], turn: -14 * side },
  }) as const;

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
      left: { at: [-160, 20], pictures: { note: kit.icon("musical-note", 64) } },
      right: { at: [160, 20], pictures: { notes: kit.icon("musical-notes", 64) } },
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
