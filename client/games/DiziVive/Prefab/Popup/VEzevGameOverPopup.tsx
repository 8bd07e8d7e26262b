/*
 * Builds the final ranking: an animated trophy and title, four rows from first to last place, and
 * a button that closes the popup. Each row fixes its place mark here, while player, coins and
 * frame come from its VEzevRankRow. The rows register in the popup's rows in the order of their
 * places, so results must be filled in by that order.
 */
import { clip, ClipPlayer, Layout, prefab, wire, type Content } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { swing } from "client/Common/Blocks/loops";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { SEATS } from "../../Scripts/Define/VEzevEnum";
import { VEzevGameOverPopup, VEzevRankRow } from "../../Scripts/Popup/VEzevGameOverPopup";

const $ = wire(VEzevGameOverPopup);

/**
 * Places up to this one show a picture, rank1 to rank3; place 4 shows its number as text.
 */
const MEDALS = 3;

/**
 * Grows the whole heading from 0.3 to full size. The backOut easing carries it a little past 1
 * before it settles.
 */
const arrive = clip({
  duration: 0.4,
  tracks: {
    "": {
      scale: [
        [0, 0.3],
        [0.4, 1, "backOut"],
      ],
    },
  },
});
/**
 * Moves only the child named trophy. It starts from 80, the y at which the trophy is placed below,
 * so the two numbers must change together or the picture jumps when the swing begins.
 */
const sway = swing("y", { seconds: 2, from: 80, to: 92, of: "trophy" });

/**
 * One row of the ranking; place counts from 1 because it is part of the picture's name. The frame
 * picture has no image of its own here: the row component gets one frame for each seat in
 * frameList. The 96 disc behind the 80 avatar shows as a ring 8 wide.
 */
function Row({ place }: { place: number }): Content {
  const $row = wire(VEzevRankRow);
  return (
    <Picture name="row" frame="Common|Texture/panel" sliced size={[660, 124]}>
      <VEzevRankRow ref={$.rows} frameList={SEATS.map((seat) => `DiziVive|Texture/Game/frame${seat}`)} />
      <Picture name="frame" sliced size={[650, 114]} sprite={$row.frame} />
      {place <= MEDALS ? (
        <Picture name="icon_rank" frame={`DiziVive|Texture/Center/rank${place}`} x={-272} />
      ) : (
        <Text name="lab_rank" text={`${place}`} bold fontSize={38} x={-272} />
      )}
      <Picture
        ref={$row.avatarEdge}
        name="avatar_edge"
        frame="DiziVive|Texture/Game/disc"
        size={[96, 96]}
        x={-178}
        y={2}
      />
      <Avatar size={80} x={-178} y={2} avatar={$row.avatar} />
      <Text
        name="lab_nickname"
        bold
        align="left"
        fontSize={30}
        size={[170, 44]}
        x={-32}
        label={$row.labNickname}
      />
      <Picture name="coin" frame="DiziVive|Texture/Game/coin" size={[40, 40]} x={86} />
      <Text
        name="lab_coin"
        bold
        align="left"
        fontSize={34}
        color={ACCENT}
        size={[130, 46]}
        x={178}
        label={$row.labCoin}
      />
      <PictureButton
        ref={$row.btnAdd}
        name="btn_add"
        frame="Common|Texture/plus"
        size={[56, 56]}
        x={282}
        click={$row.onTouchAdd}
      />
    </Picture>
  );
}

/**
 * The heading's player has no playOnLoad, so both clips wait until they are played by name. Four
 * rows of 124 with gaps of 12 make a column 532 high, centred on -30; it ends at -296, above the
 * button's top edge at -342.
 */
export default prefab(
  VEzevGameOverPopup,
  {},
  <node name="VEzevGameOverPopup" size={[750, 1000]}>
    <node name="animRoot" y={350}>
      <ClipPlayer ref={$.animRoot} clips={{ Game_Over_01: arrive, Game_Over_02: sway }} />
      <Glory size={480} y={50} />
      <Picture name="trophy" frame="DiziVive|Texture/Center/trophy" y={80} />
      <RewardTitle text="游戏结束" y={-44} />
    </node>
    <node name="layout" size={[660, 0]} y={-30}>
      <Layout kind="column" gapY={12} fitContent />
      {[1, 2, 3, 4].map((place) => (
        <Row place={place} />
      ))}
    </node>
    <TextButton name="confirm" text="确定" size={[300, 96]} y={-390} click={$.close} />
  </node>,
);
