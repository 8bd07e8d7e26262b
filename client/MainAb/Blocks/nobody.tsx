/*
 * A picture with a line of text for an empty list. It starts hidden, and the owner of the wired
 * node has to show it.
 */
import type { Content, Node, Wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";

/** In place of a list without rows. */
export function Nobody({ node, text }: { node: Wire<Node | Node[]>; text: string }): Content {
  return (
    <node ref={node} name="empty" active={false}>
      <Picture name="friends" frame="MainAb|Texture/nobody" y={40} />
      <Text text={text} fontSize={30} color={0x9a7b66} y={-70} />
    </node>
  );
}
