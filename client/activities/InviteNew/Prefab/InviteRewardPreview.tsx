import { prefab, wire } from "engine";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Text } from "client/Common/Blocks/text";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { InviteRewardPreview } from "../Scripts/InviteRewardPreview";

const $ = wire(InviteRewardPreview);

export default prefab(
  InviteRewardPreview,
  {},
  <node name="InviteRewardPreview">
    <Glory size={760} y={20} />
    <RewardTitle y={270} />
    <node name="reward" y={40}>
      <ActRewardItem ref={$.rewardComp} />
      <node ref={wire(ActRewardItem).rewardShower} name="icon" size={[240, 240]} />
    </node>
    <Text label={$.rewardNum} title fontSize={46} y={-150} />
    <Text text="点击空白处关闭" color={0xffffff} opacity={180} y={-270} />
  </node>,
);
