/*
 * Builds a card of the viewer's hand. At rest the `face` sprite shows; for a turn, `CardCtrl`
 * hides it and plays the skeleton carrying face and back. The cover comes last so that it greys
 * the card beneath it.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { TurningCard } from "../../Blocks/common";
import { CardCtrl } from "../../Scripts/Card/CardCtrl";
import { CardTouch } from "../../Scripts/Card/CardTouch";

const $ = wire(CardCtrl);
const SIZE = [200, 280] as const;

export default prefab(
  CardCtrl,
  {},
  <node name="card" size={SIZE}>
    <CardTouch />
    <Picture name="highlight" frame="Zoz|ui/game/highlight" ref={$.effectNode} active={false} />
    <Picture name="face" size={SIZE} sprite={$.srcSprite} />
    <TurningCard skeleton={$.spine} face={$.spineSrc} back={$.spineDown} size={SIZE} />
    <Picture name="cover" frame="Zoz|card/card_mask" size={SIZE} ref={$.maskNode} active={false} />
  </node>,
);
