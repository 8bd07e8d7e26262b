/*
 * Lays out the gift tab of a profile as one column: the three top guardians, a line about recent
 * gifts, and the wall of gifts. The wall is a list of four columns that the script fills through
 * onRenderGiftItem. The guardians are built once here and handed to the script as components, so
 * it fills fixed places instead of making rows.
 */
import { Button, Layout, prefab, wire, type Content } from "engine";
import { WallCell } from "client/Common/Blocks/giftWall";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, ROSE, Text } from "client/Common/Blocks/text";
import { GiftRankTab } from "client/Common/Scripts/Gift/giftLists";
import { Line } from "../../Blocks/profileHead";
import { Guardian, ProfileGift } from "../../Scripts/Profile/ProfileGift";

const $ = wire(ProfileGift);
const cell = wire(Guardian);

const WIDTH = 690;

/**
 * Called by map with the metal and its index, so gold is guardian1 with place_1 at x = -236,
 * silver stands at 0 and bronze at 236. At 218 wide the outer cards end at 236 + 109 = 345, just
 * half of WIDTH. A place starts out vacant: the avatar and the charm line are inactive until a
 * guardian is known, while the placeholder shows.
 */
function guardian(metal: string, index: number): Content {
  return (
    <Picture
      name={`guardian${index + 1}`}
      frame="Common|Texture/row"
      sliced
      size={[218, 236]}
      x={(index - 1) * 236}
    >
      <Guardian ref={$.topGuardians} />
      <Picture
        frame={`MainAb|Texture/Profile/place_${index + 1}`}
        sliced
        size={[202, 136]}
        y={42}
        opacity={170}
      />
      <Picture ref={cell.placeholder} frame="MainAb|Texture/Profile/vacant" y={44} />
      <Avatar size={108} y={44} avatar={cell.avatar} active={false} />
      <Picture frame={`Common|Texture/medal_${metal}`} size={[56, 56]} x={-78} y={90} />
      <Text bold fontSize={25} size={[200, 34]} y={-50} label={cell.nickname} />
      <Line anchor={[0.5, 0.5]} y={-86} gap={6} active={false}>
        <Text text="魅力" fontSize={22} color={FAINT} />
        <Text bold fontSize={24} color={ROSE} label={cell.charm} />
      </Line>
    </Picture>
  );
}

/**
 * Both links call the same handler, and the tab travels as the button's data. It is turned into a
 * string here, so the handler must read it back from text.
 */
function link(text: string, tab: GiftRankTab, x: number): Content {
  return (
    <node name="link" size={[160, 56]} x={x}>
      <Button click={$.onOpenGifteRecord} data={String(tab)} />
      <Text text={text} fontSize={25} color={FAINT} x={-12} />
      <Picture frame="MainAb|Texture/Profile/next" x={56} />
    </node>
  );
}

/**
 * The caption starts 6 units inside the left edge, at -345 + 6 = -339, and what stands beside it
 * is placed from the centre of the heading.
 */
function heading(text: string, beside?: Content): Content {
  return (
    <node name="heading" size={[WIDTH, 56]}>
      <Text text={text} bold fontSize={32} anchor={[0, 0.5]} x={-WIDTH / 2 + 6} />
      {beside}
    </node>
  );
}

export default prefab(
  ProfileGift,
  {},
  <node name="ProfileGift" size={[750, 860]}>
    <Layout kind="column" gapY={12} />
    {heading("守护榜", link("查看全部", GiftRankTab.Care, 275))}
    <node name="guardians" size={[WIDTH, 236]}>
      {["gold", "silver", "bronze"].map(guardian)}
    </node>
    <node ref={$.recentRow} name="recent" size={[WIDTH, 132]}>
      <Picture frame="Common|Texture/row" sliced size={[WIDTH, 104]} y={-4}>
        <Picture frame="Common|Texture/gift" size={[64, 64]} x={-296} y={2} />
        <Text fontSize={26} align="left" size={[440, 40]} x={-32} label={$.recentLabel} />
        {link("礼物记录", GiftRankTab.Received, 266)}
      </Picture>
    </node>
    {heading("礼物墙")}
    <ListBox
      name="wall"
      size={[WIDTH, 466]}
      columns={4}
      gap={[22, 14]}
      row={<WallCell />}
      render={$.onRenderGiftItem}
      list={$.wall}
      parts={<EmptyTip node={$.emptyTip} picture="Common|Texture/Gift/empty" text="礼物墙还空着" />}
    />
  </node>,
);
