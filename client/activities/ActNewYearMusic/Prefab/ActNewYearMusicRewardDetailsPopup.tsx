/*
 * Shows the rewards that a draw can give as a grid of named cells.
 */
import { Layout, prefab, wire } from "engine";
import { PosterPopup } from "client/activities/Activity/Blocks/popups";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { ActRewardRow } from "client/Common/Scripts/Reward/ActRewardRow";
import { ActNewYearMusicRewardDetailsPopup } from "../Scripts/rewardPopups";

/**
 * Four cells of 120 and three gaps of 28 fill the width of 564 exactly. The grid hangs from its
 * top edge, so more rows extend it downwards from y 146.
 */
export default prefab(
  ActNewYearMusicRewardDetailsPopup,
  {},
  <PosterPopup theme="ActNewYearMusic" title="奖励详情" height={540}>
    <Text text="点击抽奖可随机获得以下奖励，奖励可重复获得" fontSize={24} y={186} />
    <node name="prizes" size={[564, 0]} anchor={[0.5, 1]} y={146}>
      <ActRewardRow ref={wire(ActNewYearMusicRewardDetailsPopup).prizes} canPreview={false} />
      <Layout kind="grid" columns={4} gapX={28} gapY={62} fitContent />
      <RewardCell size={120} named />
    </node>
  </PosterPopup>,
);
