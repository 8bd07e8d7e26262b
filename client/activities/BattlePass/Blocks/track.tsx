/*
 * Lays out the reward track of the battle pass: a looping list of levels that scrolls away behind
 * a door at the top. The layer's script gets the list, the scroll view, the row pattern and the
 * door effect through its wires. Row and door both begin inactive, the row because it serves as
 * the pattern for the list's items. What comes later in the tree is drawn above what comes before,
 * and the doorway depends on this to cover the rows.
 */
import { BlockInput, Button, ClipPlayer, Widget, wire, type Content } from "engine";
import { swing } from "client/Common/Blocks/loops";
import { LoopBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { BattlePassDoorEffect } from "../Scripts/Track/BattlePassDoorEffect";
import { BattlePassRewardItem } from "../Scripts/Track/BattlePassRewardItem";
import { BattlePassRewardLayer } from "../Scripts/Track/BattlePassRewardLayer";
import { Ground, LowerVeil, Skinned, Style, Styled } from "./skinned";

const $ = wire(BattlePassRewardLayer);
/**
 * Both the row and its rail use this height, so the rails of adjoining rows meet in one line. The
 * plate is 10 units lower, which leaves the gap between rewards.
 */
const ROW_HEIGHT = 130;
const PLATE = [590, 120] as const;
/** The shut wings overlap a little, so that nothing behind them shows. */
const WING = [360, 220] as const;
/** The height at the top of the list where the rows pass behind the door, in design units. */
const DOORWAY = 230;
/** The doorway lies so far over what adjoins it: else the rows would show through the seams. */
const OVERLAP = 4;

/**
 * Shared by the clip of every row's shine, which fades from full opacity to 90 and back.
 */
const pulse = swing("opacity", { seconds: 1.2, from: 255, to: 90 });

/** What the node of a `BattlePassRewardLayer` holds. */
export function Track(): Content {
  // The doorway starts 4 units above the top and is 234 high, so it ends at 230. The veil begins
  // at 226 and is drawn first, so its upper 4 units vanish under the doorway and no seam is left.
  // BlockInput keeps taps in the doorway from reaching the rows hidden behind it. The door comes
  // last, to stand before all of them.
  return (
    <>
      <LoopBox
        name="track"
        size={[750, 900]}
        ends={[0, 150]}
        list={$.loopList}
        scrollView={$.scrollView}
        parts={<Widget top={0} bottom={0} />}
      />
      <Row />
      <Picture name="upperVeil" frame="BattlePass|Texture/veil" size={[750, 24]}>
        <Widget top={DOORWAY - OVERLAP} />
        <Style as="gradient_mask" />
      </Picture>
      <LowerVeil />
      <Ground name="doorway" size={[750, DOORWAY + OVERLAP]}>
        <Widget top={-OVERLAP} />
        <BlockInput />
        <Skinned as="icon_battle" scale={0.75} />
      </Ground>
      <Door />
    </>
  );
}

function Door(): Content {
  const door = wire(BattlePassDoorEffect);
  // Each wing is anchored at its outer edge, so scaling it would leave that edge in place. The
  // left one reaches from -357 to 3 and the right one from 357 to -3, so they overlap by 6 units
  // in the middle. From its top at 4 the door reaches down to 224, just inside the doorway's 230.
  // Each wing has its own tap handler, one for the scene gift and one for the card gift.
  return (
    <node name="door" size={[714, WING[1]]} active={false}>
      <BattlePassDoorEffect ref={$.doorEffect} />
      <Widget top={4} />
      <Skinned as="card_left" sprite={door.cardLeft} size={WING} anchor={[0, 0.5]} x={-357}>
        <Button transition="none" click={door.onTouchSceneGift} />
      </Skinned>
      <Skinned as="card_right" sprite={door.cardRight} size={WING} anchor={[1, 0.5]} x={357}>
        <Button transition="none" click={door.onTouchCardGift} />
      </Skinned>
    </node>
  );
}

function Row(): Content {
  // Two scripts share a row: one wires the level, the marks and the backgrounds, the other the
  // icon, name and count of the reward.
  const [row, cell] = [wire(BattlePassRewardItem), wire(ActRewardItem)];
  // Name and count share their left edge and alignment; only their height and size differ.
  const text = { anchor: [0, 0.5], align: "left", bold: true, x: -162 } as const;
  // Order matters within the plate: the shine lies under the backgrounds, the mask covers
  // everything drawn before it, and the complete mark stays bright above the mask. Both
  // backgrounds fill the same area, and the free, plus, lock and complete icons share nearly the
  // same spot, so the row's script has to choose between them. The shine and the claim badge are
  // both tied to animNodes, so a change to that wire touches both.
  return (
    <node ref={$.itemPrefab} name="level" size={[714, ROW_HEIGHT]} active={false}>
      <BattlePassRewardItem />
      <Button transition="none" click={row.onTouchItem} />
      <Picture
        name="rail"
        frame="BattlePass|Texture/ground"
        sliced
        size={[14, ROW_HEIGHT]}
        x={-305}
        opacity={90}
      />
      <Skinned as="icon_level" x={-305}>
        <Styled as="lab_item_level" label={row.labLevel} title fontSize={34} y={3} />
      </Skinned>
      <node name="plate" size={PLATE} x={56}>
        <ActRewardItem ref={row.rewardItem} />
        <Picture ref={row.animNodes} name="shine" frame="BattlePass|Texture/shine">
          <ClipPlayer clips={{ pulse }} playOnLoad />
        </Picture>
        <Skinned as="item_bg" sliced size={PLATE} ref={row.bg1} />
        <Skinned as="item_bg2" sliced size={PLATE} ref={row.bg2} />
        <Skinned as="item_cover" ref={row.iconCover1} x={-226} y={2}>
          <Style as="item_cover1" />
        </Skinned>
        <Skinned as="item_cover" ref={row.iconCover2} x={-226} y={2}>
          <Style as="item_cover2" />
        </Skinned>
        <node ref={cell.rewardShower} name="icon" size={[84, 84]} x={-226} y={2} />
        <Styled as="lab_rewardName" label={cell.rewardName} {...text} fontSize={28} size={[250, 38]} y={22} />
        <Styled as="lab_countNormal" label={cell.rewardNum} {...text} fontSize={28} y={-18} />
        <Skinned as="icon_free" ref={row.iconFree} x={214} y={3} />
        <Skinned as="icon_plus" ref={row.iconPlus} x={214} y={3} />
        <Skinned as="icon_lock" ref={row.iconLock} x={214} y={3} />
        <Picture
          ref={row.animNodes}
          name="claim"
          frame="Common|Texture/badge"
          sliced
          size={[104, 38]}
          x={240}
          y={46}
        >
          <Text text="可领取" title fontSize={22} />
        </Picture>
        <Skinned as="item_mask" sliced size={PLATE} ref={row.mask} />
        <Skinned as="icon_complete" ref={row.iconComplete} x={214} y={2} />
      </node>
    </node>
  );
}
