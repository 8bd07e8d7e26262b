/*
 * Lays out the greeting of a new season: an ornament and the battle icon above a framed row of
 * prizes. The row is empty here and is filled by the component's init through $.layout. The one
 * button just closes the popup.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory } from "client/Common/Blocks/glory";
import { RewardRow } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { Skinned } from "../Blocks/skinned";
import { BattlePassPreRewardPopup } from "../Scripts/Popups/BattlePassPreRewardPopup";

const $ = wire(BattlePassPreRewardPopup);

export default prefab(
  BattlePassPreRewardPopup,
  {},
  <node name="BattlePassPreRewardPopup">
    <Glory size={760} y={260} />
    <Skinned as="icon_battle" y={330} scale={1.2} />
    <Skinned as="bg_popup" sliced size={[700, 500]} y={-20}>
      <Skinned as="rule_title" y={244}>
        <Text text="本期限定奖励一览" title fontSize={38} y={8} />
      </Skinned>
      <RewardRow row={$.layout} size={180} gap={26} named y={76} />
      <TextButton name="close" text="进入新周期" size={[340, 100]} y={-146} click={$.close} />
    </Skinned>
  </node>,
);
