/*
 * Lays out the gift page with its four tabs: guardians, gift wall, gifts received and gifts sent.
 * Each tab has a list of its own in the same panel, all four wired to GiftRankAlert.lists, and the
 * toggles are gathered in the same way. A list takes a row prefab and a render method of
 * GiftRankAlert, which fills the rows. The last two lists share one row prefab and differ in the
 * render method.
 */
import {
  Button,
  prefab,
  Toggle,
  ToggleGroup,
  Widget,
  wire,
  type Content,
  type Node,
  type Wire,
} from "engine";
import { TextButton } from "../../Blocks/buttons";
import { ClanEmblem } from "../../Blocks/clans";
import { WALL_CELL, WallCell } from "../../Blocks/giftWall";
import { EmptyTip, ListBox, ListPanel } from "../../Blocks/lists";
import { Page } from "../../Blocks/page";
import { Avatar } from "../../Blocks/people";
import { Picture } from "../../Blocks/picture";
import { FAINT, ROSE, Text } from "../../Blocks/text";
import { GiftRankAlert } from "../../Scripts/Gift/GiftRankAlert";
import { GiftRankItem } from "../../Scripts/Gift/GiftRankItem";
import { GiftWallItem } from "../../Scripts/Gift/GiftWallItem";

const $ = wire(GiftRankAlert);
const item = wire(GiftRankItem);

const WIDTH = 660;
const plate = {
  name: "GiftRankItem",
  frame: "Common|Texture/row",
  sliced: true,
  size: [WIDTH, 128],
} as const;

/**
 * Places avatar, nickname and total relative to x. The texts are anchored at their left edge 68 to
 * the right, which leaves 20 beyond the avatar's half width of 48; for x = -188 they start at
 * -120.
 */
function person(x: number): Content {
  return [
    <Avatar size={96} x={x} avatar={item.avatar} />,
    <Text bold fontSize={30} anchor={[0, 0.5]} x={x + 68} y={22} label={item.nickname} />,
    <Text fontSize={24} color={FAINT} anchor={[0, 0.5]} x={x + 68} y={-22} label={item.total} />,
  ];
}

/**
 * Medal and place number share one spot, so a row should show one or the other. This row leaves
 * the emblem and gift fields of GiftRankItem unwired.
 */
const GuardianRow = prefab(
  GiftRankItem,
  {
    medalFrames: ["Common|Texture/medal_gold", "Common|Texture/medal_silver", "Common|Texture/medal_bronze"],
  },
  <Picture {...plate}>
    <Picture name="medal" size={[64, 64]} x={-282} sprite={item.medal} />
    <Text bold fontSize={34} color={FAINT} x={-282} label={item.place} />
    {person(-188)}
    <TextButton name="give" text="送礼" size={[132, 68]} x={246} click={item.onGiveGiftClick} />
  </Picture>,
);

/**
 * Uses the same GiftRankItem as the guardian row but leaves medal and place unwired, so code in
 * that class can't count on every field being there. Emblem and avatar overlap at -262. The button
 * on the root makes the whole row clickable.
 */
const RecordRow = prefab(
  GiftRankItem,
  {},
  <Picture {...plate}>
    <Button transition="none" click={item.onClickTeam} />
    <ClanEmblem size={96} x={-262} plain emblem={item.emblem} />
    {person(-262)}
    <Picture name="gift" size={[84, 84]} x={168} sprite={item.giftPicture} />
    <Text bold fontSize={30} color={ROSE} align="left" size={[100, 40]} x={268} label={item.giftCount} />
  </Picture>,
);

/**
 * One row holds four cells at a pitch of 168, so the wall's render method has to deal its gifts
 * out in fours.
 */
const WallRow = prefab(
  GiftWallItem,
  {},
  <node name="GiftWallItem" size={[WIDTH, WALL_CELL[1]]}>
    {[-252, -84, 84, 252].map((x) => (
      <WallCell x={x} />
    ))}
  </node>,
);

/**
 * Numbers count from 1 while positions count from 0: index 2 gives the name tab3, the data "3" and
 * x = -252 + 2 * 168 = 84.
 */
function tab(text: string, index: number): Content {
  const size = [164, 76] as const;
  return (
    <Picture
      name={`tab${index + 1}`}
      frame="Common|Texture/tab_off"
      sliced
      size={size}
      x={-252 + index * 168}
    >
      <Toggle ref={$.toggles} transition="none" data={String(index + 1)} />
      <Picture ref={wire(Toggle).mark} name="on" frame="Common|Texture/tab_on" sliced size={size} />
      <Text text={text} title fontSize={31} y={-2} />
    </Picture>
  );
}

/**
 * Lists land in GiftRankAlert.lists together, so their order in the tree matters and should stay
 * that of the tabs.
 */
function list(
  name: string,
  row: { create(): Node },
  render: Wire<(row: Node, index: number) => void>,
): Content {
  // Pins the list to the panel's top and bottom, so the height of 900 is a starting value.
  const fit = <Widget top={10} bottom={16} />;
  return (
    <ListBox
      name={name}
      size={[WIDTH, 900]}
      gap={12}
      ends={14}
      row={row}
      render={render}
      list={$.lists}
      parts={fit}
    />
  );
}

/**
 * The index that map passes on becomes the tab's number, so reordering the titles renumbers the
 * tabs. The lists below follow the same order and have to be moved along with them.
 */
export default prefab(
  GiftRankAlert,
  {},
  <Page name="GiftRankAlert" title="礼物" back={$.close}>
    <node name="tabs" size={[750, 76]}>
      <Widget top={10} />
      <ToggleGroup changed={$.onToggleClick} />
      {["守护榜", "礼物墙", "我收到的", "我送出的"].map(tab)}
    </node>
    <ListPanel name="panel" size={[714, 1000]} top={80} bottom={30}>
      {list("guardians", GuardianRow, $.onRenderGuardian)}
      {list("wall", WallRow, $.onRenderWall)}
      {list("received", RecordRow, $.onRenderReceived)}
      {list("sent", RecordRow, $.onRenderSent)}
      <EmptyTip node={$.emptyTip} picture="Common|Texture/Gift/empty" text="这里还空空的" />
    </ListPanel>
  </Page>,
);
