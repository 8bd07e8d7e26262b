import { Mask, wire, type Content, type NodeProps } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { Tips } from "../Scripts/Mode/Tips";

/** A strip in which the server's advice rolls by. */
export function TipStrip(node: Omit<NodeProps, "size">): Content {
  const $ = wire(Tips);
  return (
    <Picture name="tips" frame="Common|Texture/shade" sliced size={[640, 52]} {...node}>
      <Tips />
      <node name="window" size={[600, 48]}>
        <Mask />
        <Text name="tip1" label={$.tip1} color={0xffffff} fontSize={26} size={[590, 40]} />
        <Text name="tip2" label={$.tip2} color={0xffffff} fontSize={26} size={[590, 40]} y={-59} />
      </node>
    </Picture>
  );
}
