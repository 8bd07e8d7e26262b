/*
 * Builds a picker sheet: a scrolling wheel of rows, and the bottom sheet that frames one or more
 * such wheels. A wheel is a list of the Wheel kind, with rows filled in by that component's own
 * renderRow. The sheet stacks its blocks in a column; the caller passes the wheels as children and
 * supplies the button handlers and the wire for the safe area.
 */
import { Layout, wire, type Content, type Node, type NodeProps, type Wire } from "engine";
import { ROW_HEIGHT, Wheel } from "client/Scripts/Component/Wheel";
import { TextButton, type Click } from "./buttons";
import { ListBox } from "./lists";
import { Picture } from "./picture";
import { Text } from "./text";

/** Five rows high: the chosen one is in the middle. */
export function WheelBox({
  wheel,
  width = 375,
  ...node
}: NodeProps & { wheel: Wire<Wheel>; width?: number }): Content {
  // Two rows of blank space at the ends let the outermost rows reach the middle: with two empty
  // slots above it, row 0 sits in the third of five.
  return (
    <ListBox
      {...node}
      size={[width, 5 * ROW_HEIGHT]}
      ends={2 * ROW_HEIGHT}
      row={<Text fontSize={28} color={0x333333} size={[width - 35, ROW_HEIGHT]} />}
      render={wire(Wheel).renderRow}
      kind={Wheel}
      list={wheel}
    />
  );
}

interface WheelSheetProps extends NodeProps {
  title?: string;
  cancel: Click;
  confirm: Click;
  /** The field that takes the filler above the device's home bar. */
  safeArea: Wire<Node>;
  /** Further components of the sheet itself. */
  parts?: Content;
  /** The wheels. */
  children: Content;
}

export function WheelSheet({
  title = "",
  cancel,
  confirm,
  safeArea,
  parts,
  children,
  ...node
}: WheelSheetProps): Content {
  // Order inside the picker is drawing order: the yellow band lies under the wheels, and the two
  // veils lie over them to dim the rows away from the middle.
  return (
    <Picture frame="Common|Texture/sheet" sliced size={[750, 560]} {...node}>
      <Layout kind="column" top={12} fitContent />
      {parts}
      <node name="header" size={[750, 112]}>
        <TextButton name="cancel" text="取消" color="grey" size={[150, 72]} x={-280} click={cancel} />
        <Text text={title} bold fontSize={34} />
        <TextButton name="confirm" text="确定" size={[150, 72]} x={280} click={confirm} />
      </node>
      <node name="picker" size={[750, 5 * ROW_HEIGHT]}>
        <Picture name="chosen" frame="Common|Texture/row_yellow" sliced size={[710, ROW_HEIGHT]} />
        {children}
        <Picture name="above" frame="Common|Texture/veil" size={[730, 130]} y={135} />
        <Picture name="below" frame="Common|Texture/veil" size={[730, 130]} y={-135} scale={[1, -1]} />
      </node>
      <node name="end" size={[750, 24]} />
      <node ref={safeArea} name="safeArea" size={[750, 60]} />
    </Picture>
  );
}
