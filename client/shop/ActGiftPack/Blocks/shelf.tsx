/*
 * Builds one tab of the gift pack shop: a scrolling column with a headline and a list of cards.
 * The shelf holds one Card, and the Card one Slot, as patterns for the rows that the scripts show.
 * Each level is wired to its own component: ActGiftPackView for the list, ActGiftPack for a card
 * and ActGiftPackReward for a slot. The kind picks the textures and decides whether the end time
 * and the purchase counter exist.
 */
import { BlockInput, Button, Layout, prefab, Widget, wire, type Content } from "engine";
import { TextButton } from "client/Common/Blocks/buttons";
import { ScrollBox } from "client/Common/Blocks/lists";
import { Picture } from "client/Common/Blocks/picture";
import { RewardCell } from "client/Common/Blocks/rewards";
import { FAINT, Text } from "client/Common/Blocks/text";
import { ActRewardItem } from "client/Common/Scripts/Reward/ActRewardItem";
import { ActGiftPack } from "../Scripts/ActGiftPack";
import { ActGiftPackReward } from "../Scripts/ActGiftPackReward";
import { ActGiftPackView } from "../Scripts/ActGiftPackView";
import { kinds, type Kind } from "../Scripts/kinds";

/**
 * Shared by the list's width, the card and its sold cover, so that the cover keeps matching the
 * card.
 */
const CARD = [714, 236] as const;

/** The content of one tab. */
export function shelf(kind: Kind) {
  const $ = wire(ActGiftPackView);
  const fill = <Widget top={0} bottom={0} />;
  return prefab(
    ActGiftPackView,
    {},
    <node name="shelf" size={[750, 1100]}>
      {fill}
      <ScrollBox name="scroll" size={[750, 1100]} ends={[0, 40]} parts={fill}>
        <Picture name="headline" frame={`ActGiftPack|${kind.textures}/headline`} />
        {kind === kinds.limit && (
          <Text name="end" label={$.actEndTime} bold fontSize={24} color={0xffe9a0} size={[700, 36]} />
        )}
        <node ref={$.cards} name="cards" size={CARD}>
          <Layout kind="column" top={26} gapY={30} fitContent />
          <Card kind={kind} />
        </node>
      </ScrollBox>
    </node>,
  );
}

/**
 * The slots are anchored at their left edge and grow to the right: four of 108 with gaps of 10 end
 * at x = 144, just short of the buy button's edge at 158. The sold cover comes last, so it lies
 * over the button and its BlockInput catches the taps.
 */
function Card({ kind }: { kind: Kind }): Content {
  const $ = wire(ActGiftPack);
  return (
    <Picture name="pack" frame={`ActGiftPack|${kind.textures}/card`} sliced size={CARD}>
      <ActGiftPack />
      <node ref={$.rewardListNode} name="slots" size={[108, 108]} anchor={[0, 0.5]} x={-318} y={17}>
        <Layout kind="row" fitContent />
        <Slot />
      </node>
      <TextButton name="buy" text="" label={$.price} size={[164, 84]} x={240} y={12} click={$.onBuy} />
      {kind === kinds.limit && (
        <Text label={$.limitBuyCount} bold fontSize={23} color={0xc93a30} x={240} y={-56} />
      )}
      <Picture name="rebate" sprite={$.rebate} size={[250, 68]} x={-210} y={104} />
      <Picture ref={$.diableMask} name="sold" frame="ActGiftPack|Texture/sold" sliced size={CARD}>
        <BlockInput />
      </Picture>
    </Picture>
  );
}

/**
 * The filled cell and the empty picture share one place, and setData shows one or the other. The
 * button belongs to the whole slot, so a tap works in both states.
 */
function Slot(): Content {
  const $ = wire(ActGiftPackReward);
  return (
    <node name="slot" size={[108, 108]}>
      <ActGiftPackReward />
      <Button click={$.onChangeReward} />
      <RewardCell cell={$.rewardItem} size={108}>
        <Text
          label={wire(ActRewardItem).rewardName}
          bold
          fontSize={21}
          lineHeight={22}
          verticalAlign="top"
          size={[122, 44]}
          y={-82}
        />
      </RewardCell>
      <Picture ref={$.emptyPlaceholder} name="empty" frame="ActGiftPack|Texture/empty">
        <Text text="自选奖励" bold fontSize={21} color={FAINT} y={-73} />
      </Picture>
      <Picture ref={$.btnChange} name="change" frame="ActGiftPack|Texture/change" x={40} y={42} />
    </node>
  );
}
