/*
 * Announces a completed lucky cat over a glow, with a caption about the draw it brings. The button
 * is tied to the popup's `close` and to nothing else, so the draw itself does not start from here.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Caption, Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { CombineSuccessPop } from "../Scripts/CollectChip/CombineSuccessPop";

export default prefab(
  CombineSuccessPop,
  {},
  <node name="ActChipCombineSuccess">
    <Glory size={760} y={40} />
    <RewardTitle text="合体成功" y={290} />
    <Picture frame="ActCollectChip|Texture/lucky_cat" y={50} />
    <Caption text="获得本命招财猫，可抽奖1次" y={-156} />
    <TextButton text="开心收下" size={[320, 100]} y={-270} click={wire(CombineSuccessPop).close} />
  </node>,
);
