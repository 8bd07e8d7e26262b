import { Button, type Content, type Label, type NodeProps, type Wire, type Ref } from "engine";
import { Picture, type PictureProps } from "./picture";
import { Text } from "./text";

/** A method that a tap calls. */
// oxlint-disable-next-line typescript/no-explicit-any
export type Click = Wire<(...args: any[]) => unknown>;

interface ButtonProps {
  /** Called with the touch and `data`. */
  click?: Click;
  data?: string;
  /** The field that takes the button itself. */
  button?: Ref<Button>;
}

export interface ButtonPlateProps extends Omit<NodeProps, "color"> {
  text: string;
  color?: "orange" | "green" | "blue" | "red" | "grey";
  /** Another plate than the common ones. */
  frame?: string;
  fontSize?: number;
  label?: Ref<Label>;
  children?: Content;
}

/** A button's plate and text. By itself it stands in a button's place and says that there is nothing left to do. */
export function ButtonPlate({
  text,
  color = "orange",
  frame = `Common|Texture/button_${color}`,
  size = [240, 88],
  fontSize = Math.round(size[1] * 0.4),
  label,
  children,
  ...node
}: ButtonPlateProps): Content {
  return (
    <Picture frame={frame} sliced size={size} {...node}>
      <Text
        name="text"
        text={text}
        title
        fontSize={fontSize}
        y={size[1] * 0.03}
        size={[size[0] - 36, size[1] - 16]}
        label={label}
      />
      {children}
    </Picture>
  );
}

export type TextButtonProps = ButtonPlateProps & ButtonProps;

export function TextButton({ click, data, button, children, ...plate }: TextButtonProps): Content {
  return (
    <ButtonPlate {...plate}>
      <Button ref={button} click={click} data={data} />
      {children}
    </ButtonPlate>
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
      <Button ref={button} click={click} data={data} />
      {children}
    </Picture>
  );
}

interface HelpProps extends NodeProps, ButtonProps {
  /** The width of what is drawn. */
  mark?: number;
}

/** A question mark that opens an explanation. However small it is drawn, a finger hits it. */
export function HelpButton({ mark = 52, click, data, button, ...node }: HelpProps): Content {
  return (
    <node name="help" size={[72, 72]} {...node}>
      <Button ref={button} click={click} data={data} />
      <Picture frame="Common|Texture/help" size={[mark, mark]} />
    </node>
  );
}
