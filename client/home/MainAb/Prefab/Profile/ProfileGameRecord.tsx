/*
 * Lays out the record tab of a profile: a list of games, two tips for a hidden and an empty
 * history, and a strip at the bottom. The list makes its rows from a separate prefab, whose script
 * has its own wires, and the tab's script fills them through onRenderGameRecord. The visibility
 * switch starts inactive and reports to the script when it changes.
 */
import { Button, Layout, prefab, Toggle, Widget, wire } from "engine";
import { EmptyTip, ListBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { ACCENT, FAINT, Text } from "client/Common/Blocks/text";
import { GameRecordItem } from "../../Scripts/History/GameRecordItem";
import { ProfileGameRecord } from "../../Scripts/History/ProfileGameRecord";

const $ = wire(ProfileGameRecord);
const $row = wire(GameRecordItem);
/**
 * Rows, list and bottom strip share this width. The positions inside a row are fixed numbers
 * counted from its middle, so changing the width does not move them.
 */
const WIDTH = 690;
/**
 * Anchored at the left edge, a text starts at its x and grows to the right, so numbers of
 * different lengths line up from row to row.
 */
const left = { align: "left", anchor: [0, 0.5] } as const;

/**
 * The yellow plate for first place lies exactly over the cream one, and the rank comes after both
 * so that it stays readable on top. The picture on the right has no frame here: its sprite goes to
 * the script, which also gets the replay and check frames. The button is on the row itself, so a
 * tap anywhere on it opens the detail.
 */
const Row = prefab(
  GameRecordItem,
  { sprFrameRecord: "MainAb|Texture/History/replay", sprFrameCheck: "MainAb|Texture/History/check" },
  <Picture name="GameRecordItem" frame="Common|Texture/row" sliced size={[WIDTH, 120]}>
    <Button click={$row.onDetail} transition="none" />
    <Picture name="place" frame="Common|Texture/row_cream" sliced size={[112, 92]} x={-275} />
    <Picture
      ref={$row.firstPlaceNode}
      name="first"
      frame="Common|Texture/row_yellow"
      sliced
      size={[112, 92]}
      x={-275}
    />
    <Text name="rank" bold fontSize={30} x={-275} label={$row.rankLabel} />
    <node name="labels" size={[440, 40]} anchor={[0, 0.5]} x={-202} y={24}>
      <Layout gapX={12} fitContent />
      <Text bold fontSize={30} label={$row.gamePlayLabel} />
      <Text fontSize={26} label={$row.gameTypeLabel} />
      <Picture name="stake" frame="Common|Texture/row_cream" sliced size={[100, 44]} scale={0.85}>
        <Text fontSize={26} color={ACCENT} label={$row.betLevelLabel} />
      </Picture>
    </node>
    <Text name="time" fontSize={22} color={FAINT} {...left} x={-202} y={-24} label={$row.timeLabel} />
    <node name="coins" x={40} y={-24}>
      <Picture ref={$row.coinNode} frame="Common|Texture/coin" size={[32, 32]} x={-12} />
      <Text bold fontSize={26} {...left} label={$row.coinLabel} />
    </node>
    <node name="xp" x={196} y={-24}>
      <Text text="经验" fontSize={22} color={FAINT} x={-26} />
      <Text bold fontSize={26} color={0x3d8f1c} {...left} label={$row.xpLabel} />
    </node>
    <Picture name="detail" size={[76, 76]} x={290} sprite={$row.spriteRecord} />
  </Picture>,
);

/**
 * The list hangs from the top with 540 units and the strip stands on the bottom with 100, which
 * together fill the 640. The strip's column needs 8 + 56 + 36 = 100 when the switch is shown.
 */
export default prefab(
  ProfileGameRecord,
  {},
  <node name="ProfileGameRecord" size={[WIDTH, 640]}>
    <ListBox
      name="list"
      size={[WIDTH, 540]}
      anchor={[0.5, 1]}
      gap={12}
      ends={8}
      row={Row}
      render={$.onRenderGameRecord}
      list={$.list}
      parts={<Widget top={0} />}
    />
    <EmptyTip node={$.hiddenTip} picture="MainAb|Texture/History/hidden" text="Ta已隐藏战绩" />
    <EmptyTip node={$.emptyTip} picture="MainAb|Texture/History/empty" text="还没有战绩" />
    <node name="bottom" size={[WIDTH, 100]} anchor={[0.5, 0]}>
      <Widget bottom={0} />
      <Layout ref={$.bottomLayout} kind="column" top={8} fitContent />
      <node name="visibility" size={[440, 56]} active={false}>
        <Toggle ref={$.recordVisibilityToggle} transition="none" changed={$.onToggleGameRecordVisibility} />
        <Picture frame="Common|Texture/checkbox_off" size={[44, 44]} x={-180} />
        <Picture ref={wire(Toggle).mark} frame="Common|Texture/checkbox_on" size={[44, 44]} x={-180} />
        <Text text="允许其他玩家查看历史记录" x={26} />
      </node>
      <Text text="仅记录最近一年内100场游戏战绩" fontSize={22} color={FAINT} size={[WIDTH, 36]} />
    </node>
  </node>,
);
