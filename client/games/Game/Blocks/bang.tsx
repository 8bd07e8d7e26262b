/*
 * Builds an explosion from a clip and a node tree that belong together: the track paths start at
 * the node "bang", so both must be placed under the same parent. The clip has no playOnLoad, so
 * "boom" has to be played by name.
 */
import { clip, ClipPlayer, Particles, type Content, type ParticleStyle } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { fadeOut, pop, Sparks, through } from "./motion";

const smoke: Partial<ParticleStyle> = {
  burst: 14,
  rate: 0,
  life: [0.6, 0.95],
  speed: [180, 380],
  drag: 0.9,
  gravity: 120,
  angle: [-30, 30],
  size: [0.8, 1.5],
  sizes: [0.6, 1, 1.2],
  tints: [0x6e5d58, 0x9f958a, 0x4a3f3c],
};

/** What an explosion is made of, about 320 across. It lasts a second. */
export function Bang(): Content {
  // The pictures are gone before the clip ends: the flash at 0.5, the burst at 0.85, the word at
  // 0.95. pop sets scale and fadeOut sets opacity, so spreading both into one track overwrites
  // nothing.
  const boom = clip({
    duration: 1,
    tracks: {
      bang: { x: through(0, 0.4, 0, -10, 9, -7, 5, 0) },
      "bang/flash": {
        scale: [
          [0, 0.5],
          [0.3, 2.4, "quadOut"],
        ],
        ...fadeOut(0.1, 0.4),
      },
      "bang/burst": {
        ...pop(0, 0.18),
        angle: [
          [0, -25],
          [0.8, 10, "quadOut"],
        ],
        ...fadeOut(0.55, 0.3),
      },
      "bang/word": { ...pop(0.06, 0.22), ...fadeOut(0.7, 0.25) },
    },
  });
  return [
    <ClipPlayer clips={{ boom }} />,
    <node name="bang">
      <Picture name="flash" frame="Common|Texture/glow" />
      <node name="smoke">
        <Particles frame="Game|Texture/Effect/puff" style={smoke} />
      </node>
      <Picture name="burst" frame="Game|Texture/Effect/burst" />
      <Sparks />
      <Picture name="word" frame="Game|Texture/Effect/bang" />
    </node>,
  ];
}
