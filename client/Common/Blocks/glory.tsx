/*
 * Provides the decoration for showing a prize: light and confetti behind it, a ribbon title and a
 * caption. The three pieces are independent, hold no state and are placed by the caller.
 */
import { ClipPlayer, confetti, Particles, type Content, type NodeProps } from "engine";
import { spin } from "./loops";
import { Picture } from "./picture";
import { Text } from "./text";

/**
 * Built once and shared by every `Glory`; 360 degrees in 24 seconds is 15 degrees a second.
 */
const turn = spin(24);

/** Turning light behind a prize, and paper that rains over it. */
export function Glory({ size = 620, ...node }: Omit<NodeProps, "size"> & { size?: number }): Content {
  // The clip player sits on the rays, so only they turn while the glow stays still.
  return (
    <node name="glory" {...node}>
      <Picture name="glow" frame="Common|Texture/glow" size={[size, size]} />
      <Picture name="rays" frame="Common|Texture/rays" size={[size, size]}>
        <ClipPlayer clips={{ turn }} playOnLoad />
      </Picture>
      <node name="confetti" size={[300, 10]} y={-60}>
        <Particles frame="Common|Texture/dash" style={confetti} />
      </node>
    </node>
  );
}

export function RewardTitle({
  text = "恭喜获得",
  frame = "Common|Texture/ribbon",
  ...node
}: NodeProps & { text?: string; frame?: string }): Content {
  // `node` is spread last, so a caller can replace the default size.
  return (
    <Picture name="ribbon" frame={frame} sliced size={[440, 96]} {...node}>
      <Text name="title" text={text} title fontSize={48} y={8} />
    </Picture>
  );
}

/** A line under a prize. Its plate keeps it legible over the page that shows through. */
export function Caption({ text, y }: { text: string; y: number }): Content {
  return (
    <Picture name="caption" frame="Common|Texture/pill" sliced size={[580, 68]} y={y}>
      <Text text={text} bold fontSize={34} color={0xffffff} size={[540, 48]} />
    </Picture>
  );
}
