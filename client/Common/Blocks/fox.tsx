import { Skeleton, type Content, type NodeProps } from "engine";

/** The game's fox, sitting at its position. It keeps the player company where a page would be empty. */
export function Fox({ mood = "idle", ...node }: NodeProps & { mood?: "idle" | "happy" }): Content {
  return (
    <node name="fox" {...node}>
      <Skeleton data="Home|Spine/fox" animation={mood} />
    </node>
  );
}
