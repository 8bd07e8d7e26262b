/*
 * Builds the offer to swap the hand: a question, a price mark, a button and a countdown beside it.
 * The price is either a currency picture, for which ReplaceHandCard is given coin and diamond
 * frames, or a "free" pill. Both start inactive, so the script has to show the one that applies.
 */
import { Layout, prefab, wire } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { ReplaceHandCard } from "../../Scripts/Views/ReplaceHandCard";

const $ = wire(ReplaceHandCard);

/**
 * The question row starts at width 0 and fits its content, so it can stay centred as a price mark
 * is added. The countdown's text is only a starting value.
 */
export default prefab(
  ReplaceHandCard,
  { coinFrame: "Common|Texture/coin", diamondFrame: "Common|Texture/diamond" },
  <node name="ReplaceHandCard" y={-174}>
    <Picture name="plate" frame="Common|Texture/panel" sliced size={[410, 164]} y={-24} />
    <node name="question" size={[0, 44]} y={18}>
      <Layout fitContent gapX={6} />
      <Text name="ChangeCardTip" bold text="是否更换手牌？" fontSize={30} label={$.tipsLabel} />
      <Picture name="currency" size={[40, 40]} active={false} sprite={$.currencySprite} />
      <Picture
        ref={$.freeTip}
        name="Free"
        frame="Common|Texture/pill_green"
        sliced
        size={[84, 38]}
        active={false}
      >
        <Text name="text" title text="免费" fontSize={24} />
      </Picture>
    </node>
    <TextButton
      name="BtnChangeCard"
      text="换牌"
      color="blue"
      size={[220, 76]}
      fontSize={34}
      y={-50}
      click={$.onChangeCardClicked}
    />
    <Text name="CountDown" bold text="（5）" fontSize={28} x={152} y={-48} label={$.countDownLabel} />
  </node>,
);
