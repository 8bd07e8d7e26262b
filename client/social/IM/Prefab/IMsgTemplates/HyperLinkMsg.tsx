/*
 * Lays out a message with a link: a text, a bold blue action line, and a button on the root that
 * sends taps to `onHyperLinkClick`.
 */
import { Button, prefab, wire } from "engine";
import { Text } from "client/Common/Blocks/text";
import { IMsgHyperLink } from "../../Scripts/IMsgTemplates/IMsgHyperLink";

const $ = wire(IMsgHyperLink);

export default prefab(
  IMsgHyperLink,
  {},
  <node name="HyperLinkMsg">
    <Button transition="none" click={$.onHyperLinkClick} />
    <Text fontSize={30} lineHeight={44} align="left" label={$.text} />
    <Text bold fontSize={28} lineHeight={48} color={0x1f6fd6} label={$.action} />
  </node>,
);
