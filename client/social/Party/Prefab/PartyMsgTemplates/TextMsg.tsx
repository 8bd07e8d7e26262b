/*
 * Lays out the chat line for a typed message. The text and the sender are separate nodes bound to
 * PartyTextMsg, and the line height comes from the script's module.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { atStart, plate, Sender } from "../../Blocks/sender";
import { LINE, PartyTextMsg } from "../../Scripts/Messages/templates";

const $ = wire(PartyTextMsg);

export default prefab(
  PartyTextMsg,
  {},
  <Picture name="TextMsg" {...plate}>
    <Text
      name="msg"
      align="left"
      fontSize={28}
      lineHeight={LINE.height}
      color={0xffffff}
      label={$.msg}
      {...atStart}
    />
    <Sender sender={$.senderWrap} />
  </Picture>,
);
