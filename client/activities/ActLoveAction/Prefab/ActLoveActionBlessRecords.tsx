/*
 * Lays out the sheet of the day's leaves as three equal rows. A row carries an
 * ActLoveActionBlessRecordItem, which draws the leaf and answers its taps, while the sheet's own
 * component, ActLoveActionBlessRecords, holds the rows in a list and gives them their data. What
 * is visible in a row therefore depends on setData and not on this layout.
 */
import { prefab, wire, type Content } from "engine";
import { PosterSheet } from "client/activities/Activity/Blocks/sheet";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { ROSE, Text } from "client/Common/Blocks/text";
import { ActLoveActionBlessRecordItem } from "../Scripts/ActLoveActionBlessRecordItem";
import { ActLoveActionBlessRecords } from "../Scripts/ActLoveActionBlessRecords";

/**
 * Wires the parts of a row to the row's component; the component itself is wired to the sheet's
 * list further down.
 */
const $ = wire(ActLoveActionBlessRecordItem);
const texture = (name: string) => `ActLoveAction|Texture/${name}`;

/**
 * Several parts share the space right of the middle, and setData decides which of them show. The
 * placeholder stands in while nobody has answered; the avatar, the name and perhaps the friend
 * button take over afterwards.
 */
function Leaf({ y }: { y: number }): Content {
  // The answer's background is anchored at its bottom edge, y -86, so a change of height moves
  // only its top. At 176 the top is at 90; at 118 it drops to 32, which clears the avatar, whose
  // lower edge is at 70 - 32 = 38.
  return (
    <Picture name="leaf" frame="Common|Texture/row" sliced size={[680, 224]} y={y}>
      <ActLoveActionBlessRecordItem ref={wire(ActLoveActionBlessRecords).rows} />
      <Picture frame={texture("own_word")} sliced size={[204, 176]} x={-224} y={2}>
        <Picture frame={texture("leaf")} size={[150, 150]} opacity={70} />
        <Text label={$.selfWordLabel} title fontSize={26} lineHeight={38} size={[184, 130]} y={2} />
      </Picture>
      <node ref={$.matchSuccessNode} name="mark" x={-48} y={56}>
        <Picture frame={texture("heart")} />
        <Text text="心有灵犀" bold fontSize={23} color={ROSE} y={-50} />
      </node>
      <PictureButton
        name="claim"
        size={[132, 58]}
        sprite={$.taskStateSprite}
        x={-48}
        y={-56}
        click={$.onRecieveReward}
      />
      <Picture
        ref={$.targetBgNode}
        frame={texture("their_word")}
        sliced
        size={[300, 176]}
        anchor={[0.5, 0]}
        x={176}
        y={-86}
      />
      <Picture frame={texture("letter")} size={[72, 72]} x={282} y={-50} angle={10} opacity={70} />
      <Text label={$.targetWordLabel} title fontSize={22} size={[280, 60]} x={176} />
      <Text ref={$.placeholderNode} text="静待有缘人" title fontSize={22} x={176} y={-42} />
      <Avatar avatar={$.targetAvatar} size={64} x={58} y={70} />
      <Text label={$.targetNameLabel} bold fontSize={22} anchor={[0, 0.5]} x={96} y={70} />
      <TextButton
        ref={$.btnAddFriend}
        text="加好友"
        color="green"
        size={[112, 54]}
        x={274}
        y={70}
        click={$.onAddFriend}
      />
    </Picture>
  );
}

/**
 * The rows lie 236 apart and are 224 high, which leaves gaps of 12. The number of rows here is the
 * number of leaves that can be shown, since the component fills the rows it finds and no more.
 */
export default prefab(
  ActLoveActionBlessRecords,
  {},
  <PosterSheet theme="ActLoveAction" title="我的草叶" height={840}>
    {[234, -2, -238].map((y) => (
      <Leaf y={y} />
    ))}
  </PosterSheet>,
);
