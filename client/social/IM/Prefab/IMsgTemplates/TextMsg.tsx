/*
 * Lays out a text message as a single left-aligned label, which is handed to `IMsgText`.
 */
import { prefab, wire } from "engine";
import { Text } from "client/Common/Blocks/text";
import { IMsgText } from "../../Scripts/IMsgTemplates/IMsgText";

export default prefab(
  IMsgText,
  {},
  <node name="TextMsg">
    <Text fontSize={30} lineHeight={44} align="left" label={wire(IMsgText).text} />
  </node>,
);
