/*
 * Lays out the closing congratulation after the last newbie task. The content is fixed and the
 * button merely closes the view, so the plain UIView serves without a script of its own.
 */
import { prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Caption, Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { UIView } from "client/Scripts/UI2/UIView2";

export default prefab(
  UIView,
  {},
  <node name="NewbieTaskEndReward">
    <Glory size={760} y={40} />
    <RewardTitle text="全部完成" y={290} />
    <Picture frame="Peripheral|Texture/Newbie/gift" y={60} />
    <Caption text="奖励都已到手，去大显身手吧！" y={-140} />
    <TextButton name="receive" text="开心收下" size={[320, 100]} y={-260} click={wire(UIView).close} />
  </node>,
);
