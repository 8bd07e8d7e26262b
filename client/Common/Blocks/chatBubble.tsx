/*
 * Builds a chat bubble around an `IMChatBubble`, with an animation renderer hung on each of its
 * four corners. The caller's children come before the corners in the tree, so corner art lies over
 * them.
 */
import { Widget, wire, type Content, type NodeProps, type Ref } from "engine";
import { IMChatBubble } from "client/Scripts/Component/IMChatBubble";
import { SVGARender } from "client/Scripts/Lib/SVGASupport/SVGARender";
import { Picture } from "./picture";

/**
 * Negative margins push a corner outwards: of its 48 units, 12 stand outside the bubble and 36
 * inside.
 */
const OVER = -12;
/**
 * All four renderers are wired to the same `corners` field, in this order.
 */
const corners = [
  { top: OVER, left: OVER },
  { top: OVER, right: OVER },
  { bottom: OVER, left: OVER },
  { bottom: OVER, right: OVER },
];

interface ChatBubbleProps extends NodeProps {
  /** The field that takes the widget. */
  bubble: Ref<IMChatBubble>;
  children?: Content;
}

/** A plain bubble, until it is given one that a player wears. */
export function ChatBubble({ bubble, size = [340, 96], children, ...node }: ChatBubbleProps): Content {
  return (
    <Picture name="bubble" frame="Common|Texture/bubble" sliced size={size} {...node}>
      <IMChatBubble ref={bubble} />
      {children}
      {corners.map((edges) => (
        <node name="corner" size={[48, 48]}>
          <Widget {...edges} />
          <SVGARender ref={wire(IMChatBubble).corners} />
        </node>
      ))}
    </Picture>
  );
}
