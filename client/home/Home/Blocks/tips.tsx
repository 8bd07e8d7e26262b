import { Mask, wire, type Content, type NodeProps } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Tips } from "../Scripts/Mode/Tips";

/** The cat tells the server's advice, one line after the other. */
export function TipStrip(node: Omit<NodeProps, "size">): Content {
  const $ = wire(Tips);
  const line = { fontSize: 26, size: [520, 40] } as const;
  return (
    <node name="tips" size={[640, 64]} {...node}>
      <Tips />
      <Picture name="cat" frame="Common|Texture/avatar_default" round size={[64, 64]} x={-284} />
      {/* The bubble's tip needs more height than one line has. */}
      <Picture name="bubble" frame="Common|Texture/bubble" sliced size={[800, 88]} scale={0.7} x={34} />
      <node name="window" size={[530, 46]} x={42} y={2}>
        <Mask />
        <Text name="tip1" label={$.tip1} {...line} />
        <Text name="tip2" label={$.tip2} {...line} y={-59} />
      </node>
    </node>
  );
}
