/*
 * Builds a one-line tip over a sliced panel; the label starts without text, so CardTip has to fill
 * it.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { Text } from "client/Common/Blocks/text";
import { CardTip } from "../../Scripts/Hand/CardTip";

export default prefab(
  CardTip,
  {},
  <node name="CardTip">
    <Picture name="CardTipBg" frame="Common|Texture/panel" sliced size={[424, 92]} />
    <Text name="text" bold fontSize={28} size={[380, 44]} y={3} label={wire(CardTip).cardTipLabel} />
  </node>,
);
