/*
 * Builds the popup that announces a reward: its picture, its name with the amount, and a hint that
 * a tap on the empty area closes it. The picture is drawn by an `ActRewardItem`, which the
 * controller receives as `rewardComp`.
 */
import { prefab, wire } from "engine";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { InviteRewardPreview } from "../Scripts/InviteRewardPreview";

const $ = wire(InviteRewardPreview);

/**
 * The icon node is wired to the `ActRewardItem` beside it, not to the popup's controller.
 */
export default prefab(
  InviteRewardPreview,
  {},
  <node name="InviteRewardPreview">
    <Glory size={980} y={120} />
    <Picture name="panel" frame="Common|Texture/popup" sliced size={[560, 540]} />
    <RewardTitle y={264} />
    <node name="reward" y={66}>
      <ActRewardItem ref={$.rewardComp} />
      <node ref={wire(ActRewardItem).rewardShower} name="icon" size={[240, 240]} />
    </node>
    <Text label={$.rewardNum} bold fontSize={40} size={[490, 56]} y={-120} />
    <Text text="点击空白处关闭" fontSize={26} color={FAINT} y={-196} />
  </node>,
);
