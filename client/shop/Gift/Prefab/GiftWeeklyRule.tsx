/*
 * Lays out the popup of the weekly gift shop. The rules are fixed text, while the two labels and
 * the reward cells are wired to the script, which fills them from the account. Both cells go to
 * slots, so there is room for two gifts.
 */
import { prefab, wire } from "engine";
import { PictureButton } from "client/Common/Blocks/buttons";
import { RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { Text } from "client/Common/Blocks/text";
import { GiftWeelyRule } from "../Scripts/GiftWeelyRule";

const $ = wire(GiftWeelyRule);

/**
 * The 10 in the third rule is plain text, but the label shows hitCountMax from the account, so the
 * two must be kept in step.
 */
const RULES = [
  "1. 便利店每周一上新两款限时礼物。",
  "2. 购买并送出便利店礼物有概率触发暴击，获得一张该礼物的礼物卡。",
  "3. 每周最多暴击10次，每周一重新计数。",
];

export default prefab(
  GiftWeelyRule,
  {},
  <Picture name="GiftWeeklyRule" frame="Common|Texture/sheet" sliced size={[750, 760]}>
    <RewardTitle text="礼物便利店" y={366} />
    <PictureButton name="close" frame="Common|Texture/close" x={322} y={326} click={$.close} />
    <Text text="本周暴击奖励" bold fontSize={32} y={262} />
    {[-110, 110].map((x) => (
      <RewardCell cell={$.slots} size={160} named x={x} y={130} />
    ))}
    <Picture frame="Common|Texture/row_yellow" sliced size={[670, 76]} y={-52}>
      <Text bold x={-190} label={$.hitLabel} />
      <Text bold x={140} label={$.sendLabel} />
    </Picture>
    <Picture frame="Common|Texture/row" sliced size={[670, 230]} y={-226}>
      <Text text={RULES.join("\n")} fontSize={26} lineHeight={44} align="left" size={[620, 200]} />
    </Picture>
  </Picture>,
);
