/*
 * Lays out a gift message as a picture with two left-aligned texts, the second smaller and bold,
 * all handed to `IMsgGift` without positions set here.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { IMsgGift } from "../../Scripts/IMsgTemplates/IMsgGift";

const $ = wire(IMsgGift);

export default prefab(
  IMsgGift,
  {},
  <node name="GiftMsg">
    <Picture name="gift" size={[96, 96]} sprite={$.picture} />
    <Text fontSize={30} lineHeight={44} align="left" label={$.text} />
    <Text bold fontSize={24} lineHeight={36} align="left" label={$.extraText} />
  </node>,
);
