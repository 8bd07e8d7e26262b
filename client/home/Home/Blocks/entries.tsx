/*
 * Builds the home page's buttons: the ways to play, the menu entries and the two kinds of red dot
 * on them. The blocks settle size and place, while names, handlers and refs come from the caller.
 * Both dots start inactive and wait for a component to turn them on.
 */
import { wire, type Content, type Node, type Sprite, type Wire, type Ref } from "engine";
import { PictureButton, type Click } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { RedDot } from "../Scripts/RedDot";

/** A plain red dot. */
export function Dot({ node, x, y }: { node: Ref<Node>; x: number; y: number }): Content {
  return <Picture ref={node} name="dot" frame="Common|Texture/dot" x={x} y={y} active={false} />;
}

/** A red dot with a count. */
export function CountDot({ dots, x, y }: { dots: Wire<RedDot[]>; x: number; y: number }): Content {
  // `RedDot` sits on the badge itself and gets the label for its count. The wire leads to a list,
  // so several badges can share one field.
  return (
    <Picture name="dot" frame="Common|Texture/badge" sliced size={[28, 28]} x={x} y={y} active={false}>
      <RedDot ref={dots} />
      <Text label={wire(RedDot).label} bold color={0xffffff} fontSize={22} y={1} />
    </Picture>
  );
}

interface ModeProps {
  name: string;
  text: string;
  frame: string;
  x: number;
  click: Click;
  /** The button's `HomeMode`. */
  data: number;
  sprite?: Ref<Sprite>;
  children?: Content;
}

/** One of the three smaller ways to play. */
export function Mode({ text, data, children, ...button }: ModeProps): Content {
  // Button data travels as text, so the mode's number is converted here and the handler has to
  // turn it back.
  return (
    <PictureButton size={[224, 284]} data={String(data)} {...button}>
      <Text text={text} title fontSize={42} size={[200, 58]} y={-90} />
      {children}
    </PictureButton>
  );
}

interface EntryProps {
  name: string;
  text: string;
  icon: string;
  click: Click;
  node?: Ref<Node>;
  /**
   * Without it the entry is built with no dot at all, not with a hidden one.
   */
  dot?: Ref<Node>;
  active?: boolean;
  children?: Content;
}

/** An entry of the home page's menu: an icon with a caption. */
export function Entry({ text, icon, node, dot, children, ...button }: EntryProps): Content {
  // What is left in `button` is the name, the click and, if given, `active`. `node` refers to the
  // whole entry, so hiding it takes caption and dot along.
  return (
    <PictureButton ref={node} frame="Common|Texture/panel" sliced size={[224, 96]} {...button}>
      <Picture name="icon" frame={icon} size={[60, 60]} x={-68} y={3} />
      <Text text={text} bold fontSize={28} size={[128, 40]} x={32} y={3} />
      {children}
      {dot && <Dot node={dot} x={98} y={36} />}
    </PictureButton>
  );
}
