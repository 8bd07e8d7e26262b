import {
  clip,
  ClipPlayer,
  Particles,
  type Clip,
  type Content,
  type NodeProps,
  type ParticleStyle,
} from "engine";
import { spin } from "client/Common/Blocks/loops";
import { Picture } from "client/Common/Blocks/picture";

export type Tracks = Clip["tracks"][string];

/** Comes from nothing with a small overshoot. */
export function pop(at = 0, seconds = 0.25, scale = 1): Tracks {
  return {
    scale: [
      [at, 0],
      [at + seconds, scale, "backOut"],
    ],
  };
}

export function fadeIn(at = 0, seconds = 0.15, opacity = 255): Tracks {
  return {
    opacity: [
      [at, 0],
      [at + seconds, opacity],
    ],
  };
}

export function fadeOut(at: number, seconds: number): Tracks {
  return {
    opacity: [
      [at, 255],
      [at + seconds, 0],
    ],
  };
}

/** Keys that go through these values at even steps. */
export function through(from: number, seconds: number, ...values: number[]) {
  return values.map(
    (value, index) => [from + (seconds * index) / (values.length - 1), value, "sineInOut"] as const,
  );
}

/** On a node: moves it in an endless round from the moment it is seen. */
export function Loop({ seconds, tracks }: { seconds: number; tracks: Tracks }): Content {
  return (
    <ClipPlayer
      playOnLoad
      clips={{ loop: clip({ duration: seconds, loop: true, tracks: { "": tracks } }) }}
    />
  );
}

/** Beams of light that turn slowly behind something. */
export function Rays({ reach, ...node }: NodeProps & { reach: number }): Content {
  return (
    <Picture name="rays" frame="Common|Texture/rays" size={[reach * 2, reach * 2]} {...node}>
      <ClipPlayer playOnLoad clips={{ loop: spin(14) }} />
    </Picture>
  );
}

const scatter: Partial<ParticleStyle> = {
  burst: 16,
  rate: 0,
  life: [0.4, 0.8],
  speed: [250, 620],
  drag: 0.9,
  spin: [-300, 300],
  size: [0.5, 1.1],
  tints: [0xfff08a, 0xffffff, 0xffc233],
};

/** Sparks that fly apart once, unless the style says otherwise. */
export function Sparks({
  style = scatter,
  ...node
}: NodeProps & { style?: Partial<ParticleStyle> }): Content {
  return (
    <node name="sparks" {...node}>
      <Particles frame="Game|Texture/Effect/spark" style={style} />
    </node>
  );
}

const fuse: Partial<ParticleStyle> = {
  ...scatter,
  burst: 0,
  rate: 40,
  life: [0.2, 0.45],
  speed: [120, 300],
  size: [0.4, 0.9],
};

/** A bomb whose fuse burns, 320 across at scale 1. */
export function LitBomb({ children, ...node }: NodeProps & { children?: Content }): Content {
  return (
    <Picture name="bomb" frame="Game|Texture/Effect/bomb" {...node}>
      <Sparks style={fuse} x={104} y={104} />
      {children}
    </Picture>
  );
}
