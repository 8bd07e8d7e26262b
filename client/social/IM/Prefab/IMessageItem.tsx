/*
 * Lays out one row of a chat, which takes one of two forms: the body with avatar, bubble and
 * message, or the greeting for a new clan member. `render` in the script shows one and hides the
 * other. All three message templates are present in each row, and the script activates the one
 * that fits.
 */
import { prefab, RichText, wire } from "engine";
import { ChatBubble } from "client/Common/Blocks/chatBubble";
import { Avatar } from "client/Common/Blocks/people";
import { Picture } from "client/Common/Blocks/picture";
import { FAINT, Text } from "client/Common/Blocks/text";
import { IMessageHandler, IMessageItem } from "../Scripts/IMessageItem";
import GiftMsg from "./IMsgTemplates/GiftMsg";
import HyperLinkMsg from "./IMsgTemplates/HyperLinkMsg";
import TextMsg from "./IMsgTemplates/TextMsg";

const $ = wire(IMessageItem);

/**
 * The order of `plainBubbles` matters: the script takes index 0 for other players and 1 for the
 * player's own messages. The height of 110 is replaced at each rendering.
 */
export default prefab(
  IMessageItem,
  { plainBubbles: ["Common|Texture/bubble", "IM|Texture/own_bubble"] },
  <node name="IMessageItem" size={[680, 110]} anchor={[0.5, 1]}>
    <Text name="time" fontSize={24} color={FAINT} y={-28} label={$.time} />
    <node ref={$.body} name="body">
      <Avatar size={88} y={-46} avatar={$.avatar} />
      <node name="sender" y={-16}>
        <Text fontSize={24} color={FAINT} label={$.nickname} />
        <Picture name="role" size={[86, 36]} sprite={$.role} />
      </node>
      <ChatBubble bubble={$.bubble} />
      <TextMsg component={$.textMsg} />
      <GiftMsg component={$.giftMsg} />
      <HyperLinkMsg component={$.linkMsg} />
    </node>
    <Picture name="greeting" frame="IM|Texture/greeting" sliced size={[400, 44]} y={-22} active={false}>
      <node name="text">
        <RichText ref={$.greeting} fontSize={24} />
        <IMessageHandler />
      </node>
    </Picture>
  </node>,
);
