/*
 * Lays out the full-screen list of lottery rewards over a shaded background, with
 * InviteLotteryReward supplying its contents.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { RewardList } from "../../Blocks/rewards";
import { CoverScreen } from "client/Scripts/Component/CoverScreen";
import { InviteLotteryReward } from "../../Scripts/Reward/InviteLotteryReward";
import InviteLotteryRewardItem from "./InviteLotteryRewardItem";

const $ = wire(InviteLotteryReward);

/**
 * The item prefab is handed over as a property for the script to use. Receiving is wired straight
 * to close, so that handler is the one way out offered here.
 */
export default prefab(
  InviteLotteryReward,
  { itemPrefab: InviteLotteryRewardItem },
  <node size={[750, 1334]}>
    <Picture name="background" frame="Common|Texture/background" size={[750, 1624]}>
      <CoverScreen />
    </Picture>
    <Shade />
    <RewardList alone={$.alone} list={$.list} receive={$.close} />
  </node>,
);
