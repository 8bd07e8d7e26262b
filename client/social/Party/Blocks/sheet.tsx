import { Widget, type Content, type Label, type NodeProps, type Ref } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";

interface SheetProps extends Omit<NodeProps, "size"> {
  title?: string;
  /** The field that takes the title's label. */
  label?: Ref<Label>;
  height: number;
  children?: Content;
}

/** The frame of what slides up in a party room. Its children count from its middle; the title takes the upper 110. */
export function Sheet({ title, label, height, children, ...node }: SheetProps): Content {
  return (
    <Picture frame="Common|Texture/sheet" sliced size={[750, height]} {...node}>
      {title !== undefined && (
        <node name="head" size={[750, 56]} y={height / 2 - 62}>
          <Widget top={34} />
          <Text name="title" text={title} label={label} bold fontSize={36} size={[420, 56]} />
        </node>
      )}
      {children}
    </Picture>
  );
}
