import type { Content, NodeProps } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";

/** A sheet of the page, with its title on a ribbon. Children are placed from the middle of its upper edge. */
export function Section({
  title,
  height,
  children,
  ...node
}: NodeProps & { title: string; height: number; children: Content }): Content {
  return (
    <node size={[702, height + 40]} {...node}>
      <node name="top" y={height / 2 - 20}>
        <Picture frame="Common|Texture/panel" sliced size={[702, height]} anchor={[0.5, 1]} />
        <Picture frame="Common|Texture/ribbon" sliced size={[380, 84]} y={-6}>
          <Text text={title} title fontSize={36} y={8} />
        </Picture>
        {children}
      </node>
    </node>
  );
}
