/*
 * The lobby's two kinds of button. Both start hidden and are reached through a wired node, so the
 * lobby's script decides when they appear.
 */
import { ClipPlayer, type Content, type Node, type Wire } from "engine";
import { breathe } from "client/Animation";
import { TextButton, type TextButtonProps } from "client/Common/Blocks/buttons";

const size = [420, 132] as const;

type Props = Pick<TextButtonProps, "name" | "text" | "color" | "click" | "data"> & {
  node: Wire<Node | Node[]>;
};

/** The one thing to do next. */
export function MainButton({ node, name, ...button }: Props): Content {
  // The wired outer node holds place and visibility, while the breathing clip plays on the plate
  // inside; the two don't disturb each other.
  return (
    <node ref={node} name={name ?? ""} size={size} y={20} active={false}>
      <TextButton name="plate" size={size} fontSize={56} {...button}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
      </TextButton>
    </node>
  );
}

/** To where others look for company. */
export function FindMateButton({ node, click }: Pick<Props, "node" | "click">): Content {
  // Without a click the prop is left out altogether instead of being passed as undefined.
  return (
    <TextButton
      ref={node}
      name="findMate"
      text="找队友"
      color="green"
      size={[130, 104]}
      fontSize={32}
      x={290}
      y={20}
      active={false}
      {...(click && { click })}
    />
  );
}
