/*
 * Supplies the visible parts of a gift panel: paged shelves of gifts, a popup menu and a stack of
 * notes. Each part places one controlling component on its root and wires that component's fields
 * and handlers to the nodes drawn below it, so the layout lives here and the behaviour in the Gift
 * scripts. The caller keeps hold of each controller through the wire it passes in. Cells and menu
 * rows are prefabs handed to their controllers, not placed in the tree here.
 */
import {
  Button,
  Layout,
  Mask,
  PageView,
  prefab,
  wire,
  type Content,
  type NodeProps,
  type Wire,
} from "engine";
import { GiftListItem } from "../Scripts/Gift/GiftListItem";
import { GiftMenu } from "../Scripts/Gift/GiftMenu";
import { GiftNotes } from "../Scripts/Gift/GiftNotes";
import { GiftShelves, PAGE } from "../Scripts/Gift/GiftShelves";
import { PictureButton, TextButton } from "./buttons";
import { EmptyTip } from "./lists";
import { Picture } from "./picture";
import { FAINT, Text } from "./text";

const cell = wire(GiftListItem);

/**
 * The selection frame is 4 units larger than the cell each way, so it shows 2 units beyond every
 * edge. The tag spans x from -78 to 6 and the VIP plate from 26 to 78, which keeps them apart on
 * the same line; widening either uses up that gap of 20.
 */
const Cell = prefab(
  GiftListItem,
  { coinFrame: "Common|Texture/coin", diamondFrame: "Common|Texture/diamond" },
  <Picture name="GiftListItem" frame="Common|Texture/row" sliced size={[164, 218]}>
    <Button click={cell.onSelected} />
    <Picture
      ref={cell.selectedMark}
      name="selected"
      frame="Common|Texture/Gift/selected"
      sliced
      size={[168, 222]}
    />
    <Picture name="picture" size={[112, 112]} y={32} sprite={cell.picture} />
    <Text bold fontSize={26} size={[148, 34]} y={-46} label={cell.title} />
    <node name="price" size={[0, 30]} y={-82}>
      <Layout gapX={4} fitContent />
      <Picture name="currency" size={[30, 30]} sprite={cell.currency} />
      <Text fontSize={24} color={FAINT} label={cell.price} />
    </node>
    <Picture ref={cell.lockedMask} name="locked" frame="Common|Texture/lock" size={[48, 48]} x={46} y={-4} />
    <Picture name="tag" frame="Common|Texture/Gift/tag" sliced size={[84, 32]} x={-36} y={90}>
      <Text bold fontSize={20} color={0xffffff} size={[74, 26]} y={1} label={cell.tag} />
    </Picture>
    <Picture name="vip" frame="Common|Texture/Gift/vip" sliced size={[52, 32]} x={52} y={90}>
      <Text bold fontSize={20} color={0xffffff} y={1} label={cell.vipBadge} />
    </Picture>
  </Picture>,
);

/** The pages of gifts, with a dot for each below them. */
export function Shelves({ shelves, y }: { shelves: Wire<GiftShelves>; y: number }): Content {
  const $ = wire(GiftShelves);
  // Window and content start at the same size, one page. The content is anchored at its left edge,
  // so it extends to the right as it widens.
  const size = [PAGE.width, PAGE.height] as const;
  return (
    <node name="shelves" size={size} y={y}>
      <GiftShelves
        ref={shelves}
        cellPrefab={Cell}
        dotFrames={["Common|Texture/Gift/dot_off", "Common|Texture/Gift/dot_on"]}
      />
      <Mask />
      <PageView ref={$.pageView} />
      <node ref={wire(PageView).content} name="content" size={size} anchor={[0, 0.5]} />
      <EmptyTip node={$.emptyTip} picture="Common|Texture/Gift/empty" text="背包里还没有礼物卡" />
      <node ref={$.dots} name="dots" size={[0, 12]} y={-234}>
        <Layout gapX={12} fitContent />
        <Picture name="dot" size={[12, 12]} />
      </node>
    </node>
  );
}

/**
 * The line sits at y 40, the upper edge of the 80 high row, and so separates it from the row
 * above.
 */
const MenuRow = prefab(
  Button,
  {},
  <node name="row" size={[220, 80]}>
    <Picture name="line" frame="Common|Texture/line" size={[180, 2]} y={40} />
    <Text fontSize={24} align="left" size={[180, 40]} />
  </node>,
);

/** Beside a node "button" with an "arrow" on it. */
export function Menu({ menu }: { menu: Wire<GiftMenu> }): Content {
  const $ = wire(GiftMenu);
  // The order matters: the oversized mask takes taps beside the list and closes the menu, and the
  // list comes after it so that its rows stay on top. The list starts flat and transparent,
  // anchored at its lower edge, so it unfolds upwards. Three rows make it 8 + 3 × 80 + 12 = 260
  // high.
  return (
    <node name="menu" active={false}>
      <GiftMenu ref={menu} rowPrefab={MenuRow} />
      <node name="mask" size={[3000, 4000]}>
        <Button transition="none" click={$.close} />
      </node>
      <Picture
        ref={$.list}
        name="list"
        frame="Common|Texture/panel_white"
        sliced
        size={[232, 0]}
        anchor={[0.5, 0]}
        y={46}
        scale={[1, 0]}
        opacity={0}
      >
        <Layout kind="column" top={8} bottom={12} fitContent />
      </Picture>
    </node>
  );
}

/** Grows upwards from its position. */
export function Notes({ notes, ...node }: NodeProps & { notes: Wire<GiftNotes> }): Content {
  const $ = wire(GiftNotes);
  // Shared by both text notes, which therefore start hidden and have equal height.
  const plate = { frame: "Common|Texture/Gift/note", sliced: true, size: [710, 112], active: false } as const;
  // Anchored at the left, so text starts at x -320, 35 units inside the 710 wide plate, whatever
  // its length.
  const line = { bold: true, color: 0xffffff, anchor: [0, 0.5] } as const;
  // The height starts at 0 and is fitted to the column. With all three notes showing it is 120 +
  // 112 + 112 plus two gaps of 8, or 360, and the bottom anchor sends that growth upwards.
  return (
    <node name="notes" size={[750, 0]} anchor={[0.5, 0]} {...node}>
      <GiftNotes ref={notes} />
      <Layout kind="column" gapY={8} fitContent />
      <Picture name="description" size={[710, 120]} sprite={$.description} active={false} />
      <Picture ref={$.vipTip} name="vipTip" {...plate}>
        <Text {...line} fontSize={30} x={-320} y={4} label={$.vipLabel} />
        <TextButton text="去看看" size={[160, 68]} x={252} y={4} click={$.onOpenVip} />
      </Picture>
      <Picture ref={$.weeklyNote} name="weeklyNote" {...plate}>
        <Text {...line} fontSize={26} x={-320} y={22} label={$.sendCount} />
        <Text {...line} fontSize={26} x={-320} y={-14} label={$.hitCount} />
        <Text ref={$.hitMark} text="送此礼物概率暴击" bold fontSize={30} color={0xfff08a} x={120} y={4} />
        <PictureButton name="rule" frame="Common|Texture/help" x={302} y={4} click={$.onShowWeeklyGiftRule} />
      </Picture>
    </node>
  );
}
