import { Toggle, wire, type Content, type NodeProps } from "engine";
import { Picture } from "./picture";
import { Text } from "./text";

interface TabProps extends NodeProps {
  /** The node's name, by which the `ToggleGroup`'s handler tells the tabs apart. */
  name: string;
  text: string;
  size: readonly [width: number, height: number];
  children?: Content;
}

/** A tab, for use in a `ToggleGroup`. */
export function Tab({ text, size, children, ...node }: TabProps): Content {
  return (
    <Picture frame="Common|Texture/tab_off" sliced size={size} {...node}>
      <Toggle transition="none" />
      <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/tab_on" sliced size={size} />
      <Text text={text} title fontSize={33} y={-2} />
      {children}
    </Picture>
  );
}
