/*
 * Lays out the details of one finished game: the results, and below them a button to confirm and
 * one to watch the replay. The cross and the confirm button both call hide.
 */
import { Layout, prefab, wire } from "engine";
import { PictureButton, TextButton } from "client/Common/Blocks/buttons";
import { Shade } from "client/Common/Blocks/popup";
import { Results } from "client/Common/Blocks/results";
import { GameRecordDetail } from "../../Scripts/History/GameRecordDetail";

const $ = wire(GameRecordDetail);

/**
 * The two lower buttons take 290 + 36 + 290 = 616 of the 620 units in their row.
 */
export default prefab(
  GameRecordDetail,
  {},
  <node name="GameRecordDetail" size={[750, 1334]}>
    <Shade opacity={215} />
    <Results y={310} list={$.rankList} title={$.titleLabel} player={$.clips} />
    <PictureButton name="close" frame="Common|Texture/close" x={327} y={296} click={$.hide} />
    <node name="ways" size={[620, 100]} y={-490}>
      <Layout gapX={36} fitContent />
      <TextButton text="确定" size={[290, 100]} click={$.hide} />
      <TextButton ref={$.replayButton} text="查看回放" color="blue" size={[290, 100]} click={$.showRecord} />
    </node>
  </node>,
);
