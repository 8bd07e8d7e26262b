/*
 * Lays out the award dialog of a challenge: a large total, the two parts it is made up of, and
 * buttons to share or receive. ChallengeAwardAlert fills the three amounts through their labels
 * and handles both buttons.
 */
import { Layout, prefab, wire, type Content, type Label, type Wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Glory, RewardTitle } from "client/Common/Blocks/glory";
import { PurseOverHome } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { Shade } from "client/Common/Blocks/popup";
import { ACCENT, Text } from "client/Common/Blocks/text";
import { PlatformVisible } from "client/Scripts/PlatformShare/PlatformVisible";
import { ChallengeAwardAlert } from "../../Scripts/Reward/ChallengeAwardAlert";

const $ = wire(ChallengeAwardAlert);

/**
 * A panel for one share of the award, a caption above a coin and an amount. The amount is anchored
 * at its left edge, 9 units past the coin, so more digits extend to the right and never run into
 * the coin.
 */
function Part({ text, label, x }: { text: string; label: Wire<Label>; x: number }): Content {
  return (
    <Picture frame="Common|Texture/panel" sliced size={[250, 124]} x={x} y={-210}>
      <Text text={text} bold fontSize={26} y={28} />
      <Picture frame="Common|Texture/coin" size={[42, 42]} x={-58} y={-18} />
      <Text bold fontSize={36} color={ACCENT} anchor={[0, 0.5]} x={-28} y={-18} label={label} />
    </Picture>
  );
}

/**
 * The purse stands outside the dialog node, so hiding or scaling alertNode leaves it in view.
 * PlatformVisible sits on the share button alone, and receiving doesn't depend on it. Panels and
 * buttons are both 250 wide with a gap of 30, which lines up their edges; change them together.
 */
export default prefab(
  ChallengeAwardAlert,
  {},
  <node name="ChallengeRewardAlert" size={[750, 1334]}>
    <node ref={$.alertNode} name="dialog">
      <Shade opacity={225} />
      <Glory y={110} size={760} />
      <RewardTitle text="获得奖励" y={330} />
      <Picture ref={$.countSprite} frame="Home|Texture/Reward/coin" y={110} />
      <Text name="total" title fontSize={84} color={0xffe14d} y={-70} label={$.totalCoinLabel} />
      <Part text="名次奖励" label={$.rankCoinLabel} x={-140} />
      <Part text="瓜分奖励" label={$.divisionCoinLabel} x={140} />
      <node name="buttons" size={[540, 100]} y={-370}>
        <Layout kind="row" gapX={30} fitContent />
        <TextButton name="share" text="分享" color="green" size={[250, 100]} click={$.onClickShare}>
          <PlatformVisible oppo={false} />
        </TextButton>
        <TextButton name="receive" text="领取" size={[250, 100]} click={$.onClickReceive} />
      </node>
    </node>
    <PurseOverHome currency={$.currency} />
  </node>,
);
