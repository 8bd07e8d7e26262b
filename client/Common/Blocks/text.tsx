import { Label, type Content, type NodeProps, type Ref } from "engine";

/** Dark letters on light ground. */
export const INK = 0x5a3622;
/** Hints and other lesser texts on light ground. */
export const FAINT = 0x846751;
/** Numbers and words that stand out on light ground, also on the yellow of the player's own row. */
export const ACCENT = 0xb8480c;
/** Charm, and what couples share, on light ground. */
export const ROSE = 0xc63c6b;
/** What surrounds white letters on a button or a picture. */
export const EDGE = 0x4a2a1c;
/** Below this font size the strokes of the round letters run together inside their edge. */
const SMALLEST_ROUND = 28;

interface TextProps extends NodeProps {
  text?: string;
  fontSize?: number;
  /** In the round letters of headings and buttons, with an edge. Small ones are plain and bold. */
  title?: boolean;
  /** Width of the edge; headings have one anyway. */
  edge?: number;
  edgeColor?: number;
  align?: Label["align"];
  verticalAlign?: Label["verticalAlign"];
  overflow?: Label["overflow"];
  lineHeight?: number;
  bold?: boolean;
  /** The field that takes the label itself. */
  label?: Ref<Label>;
  children?: Content;
}

/** A line or a paragraph. Without a size the node is as large as its text. */
export function Text({
  text = "",
  fontSize = 28,
  title = false,
  edge = title ? Math.max(2.5, fontSize / 11) : 0,
  edgeColor = EDGE,
  align = "center",
  verticalAlign = "center",
  overflow,
  lineHeight = 0,
  bold = false,
  label,
  children,
  ...node
}: TextProps): Content {
  // The round letters have a wide yuan sign that looks like a cross.
  const isRound = title && fontSize >= SMALLEST_ROUND && !text.includes("￥");
  return (
    <node color={title ? 0xffffff : INK} {...node}>
      <Label
        ref={label}
        text={text}
        fontSize={fontSize}
        lineHeight={lineHeight}
        family={isRound ? "title" : "text"}
        bold={bold || (title && !isRound)}
        align={align}
        verticalAlign={verticalAlign}
        overflow={overflow ?? (node.size ? "shrink" : "none")}
        outline={edge ? { color: edgeColor, width: edge } : null}
      />
      {children}
    </node>
  );
}
