import { ClipPlayer, type Content, type Node, type Ref } from "engine";
import { breathe } from "client/start/Animation";
import { TextButton, type TextButtonProps } from "client/Common/Blocks/buttons";

const size = [420, 132] as const;

type Props = Pick<TextButtonProps, "name" | "text" | "color" | "label" | "click" | "data"> & {
  node: Ref<Node>;
};

/** The lobby's large button: start, ready or cancel. */
export function MainButton({ node, name, ...button }: Props): Content {
  return (
    <node ref={node} name={name ?? ""} size={size} y={20} active={false}>
      <TextButton name="plate" size={size} fontSize={56} {...button}>
        <ClipPlayer clips={{ breathe }} playOnLoad />
      </TextButton>
    </node>
  );
}

/** A button beside the main one. A text of four letters takes two lines. */
export function SideButton({ text, ...button }: TextButtonProps): Content {
  const lines = text.length > 3 ? `${text.slice(0, 2)}\n${text.slice(2)}` : text;
  return <TextButton text={lines} size={[130, 104]} fontSize={32} y={20} {...button} />;
}

/** Leads to the party rooms, where the player can find teammates. */
export function FindMateButton({ node, click }: Pick<Props, "node" | "click">): Content {
  return (
    <SideButton ref={node} name="findMate" text="找队友" color="green" x={290} active={false} click={click} />
  );
}
