import { Button, type Content, type Label, type NodeProps, type Wire } from "engine";
import { Picture, type PictureProps } from "./picture";
import { Text } from "./text";

// oxlint-disable-next-line typescript/no-explicit-any
type Click = Wire<(...args: any[]) => unknown>;

interface ButtonProps {
  /** Called with the touch and `data`. */
  click?: Click;
  data?: string;
  /** The field that takes the button itself. */
  button?: Wire<Button | Button[]>;
}

function action({ click, data = "", button }: ButtonProps): Content {
  return <Button {...(button ? { ref: button } : {})} {...(click ? { click } : {})} data={data} />;
}

export interface TextButtonProps extends Omit<NodeProps, "color">, ButtonProps {
  text: string;
  color?: "orange" | "green" | "blue" | "red" | "grey";
  /** Another plate than the common ones. */
  frame?: string;
  fontSize?: number;
  label?: Wire<Label | Label[]>;
  children?: Content;
}

export function TextButton({
  text,
  color = "orange",
  frame = `Common|Texture/button_${color}`,
  size = [240, 88],
  fontSize = Math.round(size[1] * 0.4),
  label,
  click,
  data,
  button,
  children,
  ...node
}: TextButtonProps): Content {
  return (
    <Picture frame={frame} sliced size={size} {...node}>
      {action({ ...(click && { click }), ...(data && { data }), ...(button && { button }) })}
      <Text
        name="text"
        text={text}
        title
        fontSize={fontSize}
        y={size[1] * 0.03}
        size={[size[0] - 36, size[1] - 16]}
        {...(label ? { label } : {})}
      />
      {children}
    </Picture>
  );
}

/** A picture to tap. */
export function PictureButton({
  click,
  data,
  button,
  children,
  ...picture
}: PictureProps & ButtonProps): Content {
  return (
    <Picture {...picture}>
      {action({ ...(click && { click }), ...(data && { data }), ...(button && { button }) })}
      {children}
    </Picture>
  );
}
