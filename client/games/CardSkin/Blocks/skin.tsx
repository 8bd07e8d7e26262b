/*
 * Turns a design into what the prefabs draw with, and holds the pieces they share. `skinOf` adds
 * the addresses of the pictures and a numeric colour, and the result is handed down to each block
 * as `skin`. The blocks pass their other props on to their outer node, so a caller can place or
 * scale them.
 */
import { Particles, type Content, type NodeProps, type ParticleStyle } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { bundleOf, type SkinDesign } from "../Scripts/designs";

/** A design, as its prefabs need it. */
export interface Skin extends SkinDesign {
  /**
   * These are the `effect/` pictures that the skin's art draws. A new name is needed in both
   * places.
   */
  picture(name: "emblem" | "trim" | "badge" | "band" | "plate"): string;
  /** Of its rays. */
  light: number;
}

export function skinOf(design: SkinDesign): Skin {
  // “#ffd0e4” becomes the number 0xffd0e4. Without the slice the “#” would make it NaN.
  const light = Number.parseInt(design.tone.light.slice(1), 16);
  // For 14001 and “emblem” this gives “CardSkin_14001|effect/emblem”.
  return { ...design, light, picture: (name) => `${bundleOf(design.id)}|effect/${name}` };
}

type Props = NodeProps & { skin: Skin };

/** The emblem on its rosette, 280 across. */
export function Badge({ skin, ...node }: Props): Content {
  // The caller's props come last and win over these. Clips look for the names `badge` and
  // `emblem`, so a new name here breaks their tracks.
  return (
    <Picture name="badge" frame={skin.picture("badge")} {...node}>
      <Picture name="emblem" frame={skin.picture("emblem")} size={[180, 180]} />
    </Picture>
  );
}

const bursting: Partial<ParticleStyle> = {
  burst: 14,
  rate: 0,
  life: [0.6, 1],
  speed: [450, 900],
  drag: 0.9,
  spin: [-200, 200],
  size: [0.6, 1.1],
};

/**
 * Unlike the burst above, this has a rate, so new pieces keep coming for as long as the node
 * lives.
 */
export const drifting: Partial<ParticleStyle> = {
  burst: 4,
  rate: 5,
  life: [1.4, 2.2],
  direction: [70, 110],
  speed: [30, 90],
  spin: [-40, 40],
  size: [0.6, 1],
  sizes: [0, 1, 1, 0.6],
};

/** The skin's small things. They fly apart once, unless the style says otherwise. */
export function Trims({
  skin,
  style = bursting,
  ...node
}: Props & { style?: Partial<ParticleStyle> }): Content {
  return (
    <node name="trims" {...node}>
      <Particles frame={skin.picture("trim")} style={style} />
    </node>
  );
}
