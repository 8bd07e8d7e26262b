/*
 * Lays out the sheet for giving gifts: two tabs on top, shelves of gifts in the middle and a
 * footer with receiver, amount and send button. Two components share the work. GiftPanel handles
 * the tabs, the shelves, the amount and the sending, while GiftReceiver sits on its own node in
 * the footer and runs the choice of the receiver. GiftPanel reaches it through the receiver wire.
 */
import { prefab, Toggle, ToggleGroup, wire } from "engine";
import { PictureButton, TextButton } from "../../Blocks/buttons";
import { ClanEmblem } from "../../Blocks/clans";
import { Menu, Notes, Shelves } from "../../Blocks/giftPanel";
import { Avatar, CurrencyBar } from "../../Blocks/people";
import { Picture } from "../../Blocks/picture";
import { FAINT, ROSE, Text } from "../../Blocks/text";
import { GiftPanel } from "../../Scripts/Gift/GiftPanel";
import { GiftReceiver } from "../../Scripts/Gift/GiftReceiver";

const $ = wire(GiftPanel);
const receiver = wire(GiftReceiver);

/**
 * The common height of the footer's parts; moving one of them alone would break the row.
 */
const FOOT = -306;

/**
 * Builds a tab whose name doubles as the Toggle's data. The orange mark repeats the text because
 * it covers the faint one beneath it when the tab is on. The tab named "gift" starts checked.
 */
function tab(name: string, text: string, x: number) {
  return (
    <node name={name} size={[124, 68]} x={x}>
      <Toggle transition="none" data={name} checked={name === "gift"} />
      <Text text={text} bold fontSize={30} color={FAINT} y={2} />
      <Picture
        ref={wire(Toggle).mark}
        name="on"
        frame="Common|Texture/button_orange_small"
        sliced
        size={[124, 64]}
      >
        <Text text={text} title fontSize={30} y={2} />
      </Picture>
    </node>
  );
}

/**
 * Avatar and clan emblem lie on the same spot in the receiver button, so one of them has to be
 * hidden at a time. The avatar gets no click of its own, since the button around it opens the
 * selector. Both menus come after their buttons and are drawn over them.
 */
export default prefab(
  GiftPanel,
  {},
  <Picture name="GiftPanel" frame="Common|Texture/sheet" sliced size={[750, 760]}>
    <Notes notes={$.notes} y={390} />
    <node name="tabs" y={320}>
      <ToggleGroup changed={$.onTabChange} />
      {tab("gift", "礼物", -284)}
      {tab("backpack", "背包", -154)}
    </node>
    <CurrencyBar x={146} y={320} gap={16} />
    <Shelves shelves={$.shelves} y={40} />
    <Text fontSize={24} color={ROSE} y={-228} label={$.rebateLabel} />
    <Text text="送给" bold x={-316} y={FOOT} />
    <TextButton name="send" text="赠送" size={[170, 88]} x={266} y={FOOT} click={$.onSend} />
    <node name="receiver" x={-128} y={FOOT}>
      <GiftReceiver ref={$.receiver} />
      <PictureButton
        name="button"
        frame="Common|Texture/input"
        sliced
        size={[296, 80]}
        button={receiver.button}
        click={receiver.onShowUserSelector}
      >
        <Avatar size={62} x={-108} avatar={receiver.avatar} click={null} />
        <ClanEmblem size={62} x={-108} plain still emblem={receiver.emblem} />
        <Text fontSize={26} align="left" size={[160, 40]} x={12} label={receiver.nameLabel} />
        <Picture name="arrow" frame="Common|Texture/Gift/arrow" x={122} />
      </PictureButton>
      <Menu menu={receiver.menu} />
    </node>
    <node ref={$.amountButton} name="amount" x={100} y={FOOT}>
      <PictureButton
        name="button"
        frame="Common|Texture/input"
        sliced
        size={[140, 80]}
        click={$.onShowAmountSelector}
      >
        <Text bold size={[84, 40]} x={-16} label={$.amountLabel} />
        <Picture name="arrow" frame="Common|Texture/Gift/arrow" x={44} />
      </PictureButton>
      <Menu menu={$.amountMenu} />
    </node>
  </Picture>,
);
