import { BlockInput, wire, type Content, type Node, type Wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Popup } from "client/Common/Blocks/popup";
import { FAINT, Text } from "client/Common/Blocks/text";
import { UIView } from "client/Scripts/UI2/UIView2";

const WIDTH = 640;
/** The height of the title and the line below it, in design units. */
const HEAD = 140;
const FOOT = 44;
const GAP = 12;

interface PreviewProps {
  title: string;
  description: string;
  /** The height of the children's area. Their origin is its middle. */
  height: number;
  /** The field that takes the panel. */
  panel?: Wire<Node>;
  children: Content;
}

/** The popup of one privilege. */
export function Preview({ title, description, height, panel, children }: PreviewProps): Content {
  const size = [WIDTH, HEAD + height + FOOT] as const;
  return (
    <node name="preview" size={size}>
      <Popup ref={panel} name="panel" title={title} size={size} close={wire(UIView).close}>
        <BlockInput />
        <Text text={description} fontSize={27} color={FAINT} size={[560, 40]} y={size[1] / 2 - 92} />
        <node name="content" y={(FOOT - HEAD) / 2}>
          {children}
        </node>
      </Popup>
    </node>
  );
}

interface LevelsProps<Row> extends Pick<PreviewProps, "title" | "description"> {
  rows: readonly Row[];
  rowHeight?: number;
  /** What a level gives; it has the room from -150 to 270. */
  gives: (row: Row) => Content;
}

/** A privilege that is finer on each of several levels. */
export function LevelsPreview<Row extends { vipLevel: number }>({
  rows,
  rowHeight = 132,
  gives,
  ...texts
}: LevelsProps<Row>): Content {
  const step = rowHeight + GAP;
  return (
    <Preview {...texts} height={rows.length * step - GAP}>
      {rows.map((row, index) => (
        <Picture
          name="row"
          frame="Common|Texture/row"
          sliced
          size={[560, rowHeight]}
          y={((rows.length - 1) / 2 - index) * step}
        >
          <Picture frame={`Preload|Texture/Badge/v${row.vipLevel}`} x={-218} y={18} />
          <Text text="获得" fontSize={24} color={FAINT} x={-216} y={-24} />
          {gives(row)}
        </Picture>
      ))}
    </Preview>
  );
}

export function PicturePreview({
  picture,
  children,
  ...texts
}: Pick<PreviewProps, "title" | "description"> & { picture: string; children?: Content }): Content {
  return (
    <Preview {...texts} height={280}>
      <Picture frame={`Vip|Textures/${picture}`}>{children}</Picture>
    </Preview>
  );
}
