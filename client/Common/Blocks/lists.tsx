import {
  Layout,
  Mask,
  ScrollView,
  Widget,
  wire,
  type Content,
  type Node,
  type NodeProps,
  type Wire,
  type Ref,
} from "engine";
import { EndsWithRows } from "client/Common/Scripts/EndsWithRows";
import { LoopList } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { List } from "client/Scripts/Component/List/List";
import { Picture } from "./picture";
import { FAINT, Text } from "./text";

interface ScrollBoxProps extends NodeProps {
  size: readonly [width: number, height: number];
  horizontal?: boolean;
  columns?: number;
  /** Design units between rows; a pair gives the horizontal and the vertical gap. */
  gap?: number | readonly [x: number, y: number];
  /** Margins before the first row and after the last one, in design units. */
  ends?: number | readonly [before: number, after: number];
  /** Design units in which rows fade out at the upper edge, for lists without a frame. */
  fade?: number;
  /** The field that takes the scroll view. */
  scrollView?: Ref<ScrollView>;
  /** Further components of the box itself. */
  parts?: Content;
  children?: Content;
}

/** A window with a content that scrolls in it: a column of its children, a row, or a grid. */
export function ScrollBox({
  size,
  horizontal = false,
  columns = 0,
  gap = 0,
  ends = 0,
  fade = 0,
  scrollView,
  parts,
  children,
  ...node
}: ScrollBoxProps): Content {
  const [gapX, gapY] = typeof gap === "number" ? [gap, gap] : gap;
  const [before, after] = typeof ends === "number" ? [ends, ends] : ends;
  return (
    <node size={size} {...node}>
      <Mask />
      <ScrollView ref={scrollView} vertical={!horizontal} horizontal={horizontal} fade={fade} />
      {parts}
      <node
        name="content"
        ref={wire(ScrollView).content}
        size={size}
        anchor={horizontal ? [0, 0.5] : [0.5, 1]}
      >
        <Layout
          kind={horizontal ? "row" : columns > 1 ? "grid" : "column"}
          columns={columns}
          gapX={gapX}
          gapY={gapY}
          fitContent
          {...(horizontal ? { left: before, right: after } : { top: before, bottom: after })}
        />
        {children}
      </node>
    </node>
  );
}

interface ListBoxProps extends ScrollBoxProps {
  /** A prefab, or a node to copy. */
  row: { create(): Node } | Content;
  /** Called with a row's node and its index. */
  render: Wire<(row: Node, index: number) => unknown>;
  /** Another kind of list, as that of chats. */
  kind?: new () => List;
  /** The field that takes the list itself. */
  list?: Ref<List>;
}

/** A list of any length; its children stand in front of the rows. */
export function ListBox({
  row,
  render,
  list,
  kind: Kind = List,
  parts,
  children,
  ...box
}: ListBoxProps): Content {
  const made = !!row && "create" in row;
  return (
    <ScrollBox
      {...box}
      parts={
        <>
          <Kind ref={list} tmpPrefab={made ? row : undefined} renderEvent={render} />
          {parts}
        </>
      }
    >
      {made ? null : row}
      {children}
    </ScrollBox>
  );
}

interface LoopBoxProps extends ScrollBoxProps {
  /** The field that takes the list: `this.list.initData(data, this.rowPrefab, size)`. */
  list: Wire<LoopList>;
}

/** A list of data whose rows draw themselves; its children stand in front of the rows. */
export function LoopBox({ list, parts, ...box }: LoopBoxProps): Content {
  return (
    <ScrollBox
      {...box}
      parts={
        <>
          <LoopList ref={list} />
          {parts}
        </>
      }
    />
  );
}

interface ListPanelProps extends NodeProps {
  size: readonly [width: number, height: number];
  /** From the edges of what it stands in. */
  top?: number;
  bottom?: number;
  children?: Content;
}

/** The panel of a page's list: it reaches down to the foot of the page, or ends after the rows where they are few. */
export function ListPanel({ top = 0, bottom = 0, children, ...node }: ListPanelProps): Content {
  return (
    <Picture frame="Common|Texture/panel" sliced {...node}>
      <Widget top={top} bottom={bottom} />
      <EndsWithRows />
      {children}
    </Picture>
  );
}

interface EmptyTipProps extends NodeProps {
  node: Ref<Node>;
  picture: string;
  text: string;
}

/** In place of a list without rows. */
export function EmptyTip({ node, picture, text, ...place }: EmptyTipProps): Content {
  return (
    <node ref={node} name="empty" active={false} {...place}>
      <Picture frame={picture} y={40} />
      <Text text={text} fontSize={30} color={FAINT} y={-70} />
    </node>
  );
}
