/*
 * Builds the cell that shows one ring and the shelf on which rings are chosen or managed. A shelf
 * is bound to its page's component through `kind`: title, list, empty notice and buttons are all
 * wired to that component. The list makes its rows from RingCell and has them filled by
 * `onRenderRing`. What only one page needs comes in as children.
 */
import { Button, prefab, Widget, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { LoverRing } from "../Scripts/LoverRing";
import type { LoverRingChoose } from "../Scripts/LoverRingChoose";
import type { LoverRingManage } from "../Scripts/LoverRingManage";
import { Line, Nothing, Stage } from "./nest";

const cell = wire(LoverRing);

/**
 * The box of 146 is raised by 14 and so ends at -59, which leaves room for the name at -80. The
 * chosen frame is as wide as the cell and starts hidden, with the tick inside it, so switching
 * that one node shows or hides both.
 */
export const RingCell = prefab(
  LoverRing,
  {},
  <node name="LoverRing" size={[156, 190]}>
    <Button click={cell.onClick} />
    <node name="case" y={14}>
      <Picture ref={cell.box} name="box" frame="Lover|Texture/box" sliced size={[146, 146]} />
      <Picture name="picture" size={[116, 116]} sprite={cell.picture} />
      <Picture
        ref={cell.highlight}
        name="chosen"
        frame="Lover|Texture/chosen"
        sliced
        size={[156, 156]}
        active={false}
      >
        <Picture frame="Lover|Texture/tick" x={54} y={54} />
      </Picture>
      <Picture name="count" frame="Common|Texture/pill" sliced size={[54, 44]} scale={0.8} x={42} y={-46}>
        <Text label={cell.count} bold fontSize={26} color={0xffffff} size={[42, 34]} />
      </Picture>
    </node>
    <Text name="name" label={cell.nameLabel} bold fontSize={26} y={-80} />
  </node>,
);

interface ShelfProps {
  name: string;
  /**
   * The component class of the page, which must be the one its prefab is made with, or the wires
   * would point at another component.
   */
  kind: typeof LoverRingChoose | typeof LoverRingManage;
  /**
   * The text the button at the bottom starts with. The button itself starts inactive, and its
   * label is wired as `action`.
   */
  action: string;
  /** The children are placed in the title's line. */
  children?: Content;
}

/**
 * Four cells of 156 and three gaps of 16 make 672, exactly the list's width, so a change to the
 * cell, the columns or the gap has to keep this sum. The well is held 112 below the stage's top
 * and 168 above its bottom, clear of the title and the action button.
 */
export function Shelf({ name, kind, action, children }: ShelfProps): Content {
  // The cast only gives the wires a single type; the class passed in is still the one wired. It
  // holds as long as LoverRingChoose has every field used below under the same name.
  const $ = wire(kind as typeof LoverRingManage);
  return (
    <Stage name={name} leastRows={220}>
      <Line top={30}>
        <Text name="title" label={$.title} bold fontSize={34} />
        <Text name="tip" label={$.tip} fontSize={26} color={FAINT} y={-52} />
        {children}
      </Line>
      <Picture name="case" frame="Common|Texture/well" sliced size={[710, 560]}>
        <Widget top={112} bottom={168} />
        <ListBox
          name="rings"
          size={[672, 520]}
          columns={4}
          gap={[16, 24]}
          row={RingCell}
          list={$.list}
          render={$.onRenderRing}
          parts={<Widget top={18} bottom={8} />}
        />
        <Nothing
          node={$.empty}
          label={$.emptyLabel}
          picture="Lover|Texture/no_ring"
          text="背包内暂无婚戒"
          y={-45}
        >
          <TextButton name="store" text="去商店选购" size={[300, 88]} y={-146} click={$.onOpenStore} />
        </Nothing>
      </Picture>
      <Line bottom={100}>
        <TextButton
          name="action"
          text={action}
          label={$.action}
          frame="Lover|Texture/plate"
          size={[420, 100]}
          click={$.onConfirm}
          active={false}
        />
      </Line>
    </Stage>
  );
}
