/*
 * Builds a card of the partner's hand, with no touch handling; its cover starts visible, unlike
 * that of the hand card.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { CARD_SIZE } from "../../Blocks/common";
import { CardTeamCtrl } from "../../Scripts/Card/CardTeamCtrl";

const $ = wire(CardTeamCtrl);

export default prefab(
  CardTeamCtrl,
  {},
  <Picture name="teamCard" size={CARD_SIZE} sprite={$.srcSprite}>
    <Picture name="cover" frame="Zoz|card/card_mask" size={CARD_SIZE} ref={$.maskNode} />
  </Picture>,
);
