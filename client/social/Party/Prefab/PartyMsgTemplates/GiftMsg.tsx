/*
 * Lays out the chat line for a gift: rich text, a description and the gift's picture, each bound
 * to PartyGiftMsg. LINE and GIFT_SIZE come from the script's module, so both sides use the same
 * measures.
 */
import { prefab, RichText, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { atStart, plate } from "../../Blocks/sender";
import { GIFT_SIZE, LINE, PartyGiftMsg, RichTextHandler } from "../../Scripts/Messages/templates";

const $ = wire(PartyGiftMsg);

export default prefab(
  PartyGiftMsg,
  {},
  <Picture name="GiftMsg" {...plate}>
    <node name="msg" {...atStart}>
      <RichText ref={$.msg} lineHeight={LINE.height} />
      <RichTextHandler />
    </node>
    <Text name="giftDesc" fontSize={24} lineHeight={36} color={0xffb3d1} label={$.giftDesc} {...atStart} />
    <Picture name="giftImg" size={[GIFT_SIZE, GIFT_SIZE]} sprite={$.giftImg} />
  </Picture>,
);
