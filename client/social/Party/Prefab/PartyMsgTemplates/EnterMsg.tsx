/*
 * Lays out the chat line for someone entering the room: the sender, then the words, both bound to
 * PartyEnterMsg.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { atStart, plate, Sender } from "../../Blocks/sender";
import { PartyEnterMsg } from "../../Scripts/Messages/templates";

const $ = wire(PartyEnterMsg);

export default prefab(
  PartyEnterMsg,
  {},
  <Picture name="EnterMsg" {...plate}>
    <Sender sender={$.senderWrap} />
    <Text name="words" text="进来了" fontSize={28} color={0x8fe0ff} label={$.words} {...atStart} />
  </Picture>,
);
