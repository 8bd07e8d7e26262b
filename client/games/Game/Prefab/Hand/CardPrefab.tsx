/*
 * Builds one hand card: a face of CARD_SIZE whose sprite CardControl sets, with BlockInput
 * stopping touches from reaching nodes beneath.
 */
import { BlockInput, prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { CardControl } from "../../Scripts/Hand/CardControl";
import { CARD_SIZE } from "../../Scripts/Hand/CardPosConvert";

export default prefab(
  CardControl,
  {},
  <node name="CardPrefab" size={CARD_SIZE}>
    <BlockInput />
    <Picture name="face" size={CARD_SIZE} sprite={wire(CardControl).cardSprite} />
  </node>,
);
