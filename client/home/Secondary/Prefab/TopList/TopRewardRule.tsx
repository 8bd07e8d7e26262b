/*
 * Draws the sheet that explains the leaderboard rewards. It holds no rules itself: `container`
 * starts empty, and `TopRewardRule` gets a line and a text as patterns through `lineNode` and
 * `textNode`. The patterns' parent is inactive, so they don't show where they stand.
 */
import { Layout, prefab, Widget, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { LINE_GAP, LINE_HEIGHT, TopRewardRule } from "../../Scripts/TopList/TopRewardRule";

const $ = wire(TopRewardRule);

/**
 * `rules` has no height of its own and is anchored at its top, so it grows downwards from 156 as
 * lines are added, 20 below the head, which ends at 16 + 120 = 136.
 */
export default prefab(
  TopRewardRule,
  {},
  <Picture name="TopRewardRule" frame="Common|Texture/sheet" sliced size={[750, 600]}>
    <node name="head" size={[750, 120]}>
      <Widget top={16} />
      <RewardTitle text="排行榜" scale={0.85} />
      <PictureButton name="close" frame="Common|Texture/close" x={310} y={8} click={$.close} />
    </node>
    <node ref={$.container} name="rules" size={[640, 0]} anchor={[0.5, 1]}>
      <Widget top={156} />
      <Layout kind="column" gapY={LINE_GAP} fitContent />
    </node>
    <node name="patterns" active={false}>
      <node ref={$.lineNode} name="line" size={[640, LINE_HEIGHT]}>
        <Layout kind="row" gapX={8} />
      </node>
      <Text ref={$.textNode} bold lineHeight={LINE_HEIGHT} color={0x634bb9} />
    </node>
  </Picture>,
);
