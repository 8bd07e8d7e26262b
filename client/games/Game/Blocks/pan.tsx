/*
 * Builds a pan that falls in spinning, wobbles and fades, with a burst behind it and words above.
 * It returns a clip player and the node "hit" from which the clip's paths start, so both need the
 * same parent.
 */
import { clip, ClipPlayer, type Content } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { fadeIn, fadeOut, pop, through } from "./motion";

interface PanProps {
  /** Of the pan. */
  size: number;
  /**
   * Picks the emblem, and has no effect when a frame is given.
   */
  isSuper?: boolean;
  /** What flies in place of the pan. */
  frame?: string;
  /**
   * Length of the whole clip. The wobble ends at 0.18 + 0.35 = 0.53 and the fade takes the last
   * 0.15, so below 0.68 they overlap.
   */
  seconds: number;
  /** Written above it. */
  words?: string;
}

/** A pan that whirls in and lands with a clang: the clip "sg". */
export function Pan({ size, isSuper = false, frame, seconds, words = "" }: PanProps): Content {
  const LANDS = 0.18;
  // The clang starts 0.03 before the landing, so the burst is already growing on impact.
  const sg = clip({
    duration: seconds,
    tracks: {
      hit: fadeOut(seconds - 0.15, 0.15),
      "hit/pan": {
        ...fadeIn(0, 0.08),
        y: [
          [0, size],
          [LANDS, 0, "quadIn"],
        ],
        scale: [
          [0, 1.8],
          [LANDS, 0.9, "quadIn"],
          [LANDS + 0.15, 1, "backOut"],
        ],
        angle: [[0, 260], ...through(LANDS, 0.35, 0, -14, 10, -5, 0)],
      },
      "hit/clang": pop(LANDS - 0.03, 0.16),
      "hit/words": pop(LANDS),
    },
  });
  return [
    <ClipPlayer clips={{ sg }} />,
    <node name="hit">
      <Picture name="clang" frame="Game|Texture/Effect/burst" size={[size * 1.45, size * 1.45]} />
      <Picture
        name="pan"
        frame={frame ?? `Common|Texture/CardEmblem/${isSuper ? "super_flge" : "flge"}`}
        size={[size, size]}
      />
      <Text name="words" title text={words} fontSize={64} y={size * 0.68} />
    </node>,
  ];
}
