import { prefab, wire } from "engine";
import { Shade } from "client/Common/Blocks/popup";
import { RewardList } from "../../Blocks/rewards";
import { InviteLotteryReward } from "../../Scripts/Reward/InviteLotteryReward";
import InviteLotteryRewardItem from "./InviteLotteryRewardItem";

const $ = wire(InviteLotteryReward);

export default prefab(
  InviteLotteryReward,
  { itemPrefab: InviteLotteryRewardItem },
  <node size={[750, 1334]}>
    <Shade opacity={232} />
    <RewardList alone={$.alone} list={$.list} receive={$.close} />
  </node>,
);
