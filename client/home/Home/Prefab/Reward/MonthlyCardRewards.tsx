/*
 * Lays out the daily reward of a monthly card: the card's picture, the amounts of coins and
 * diamonds, and a button to receive them. MonthlyCardReWard fills the labels and handles the
 * button.
 */
import { prefab, wire, type Content, type Label, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { Text } from "client/Common/Blocks/text";
import { MonthlyCardReWard } from "../../Scripts/Reward/MonthlyCardReWard";

const $ = wire(MonthlyCardReWard);

/**
 * An icon with its amount. The icon's name serves both as node name and as texture name under
 * Common, so it has to be an existing picture there.
 */
function Amount({ icon, label, x }: { icon: string; label: Wire<Label>; x: number }): Content {
  return (
    <node name={icon} x={x} y={-140}>
      <Picture frame={`Common|Texture/${icon}`} size={[72, 72]} x={-60} />
      <Text label={label} title fontSize={48} anchor={[0, 0.5]} x={-10} />
    </node>
  );
}

/**
 * The normal and supreme cards lie at the same place, each with its own wire, so that the script
 * can show the one that applies.
 */
export default prefab(
  MonthlyCardReWard,
  {},
  <node size={[750, 1334]}>
    <Shade opacity={220} />
    <Glory y={60} size={720} />
    <RewardTitle text="每日奖励" y={270} />
    <Picture ref={$.normal} name="normal" frame="Home|Texture/Reward/card_normal" y={60} />
    <Picture ref={$.supreme} name="supreme" frame="Home|Texture/Reward/card_supreme" y={60} />
    <Amount icon="coin" label={$.coinLabel} x={-130} />
    <Amount icon="diamond" label={$.diamondLabel} x={130} />
    <TextButton name="receive" text="领取" size={[300, 104]} y={-290} click={$.onReceive} />
  </node>,
);
