/*
 * Lays out a skill card as a face picture over a selection glow; VEzevCard chooses the face and
 * switches the glow.
 */
import { prefab, wire } from "engine";
import { Picture } from "client/Common/Blocks/picture";
import { VEzevCard } from "../Scripts/Board/VEzevCard";

const $ = wire(VEzevCard);

/**
 * The glow's y of 16 equals LIFT in VEzevCard, which raises only the face. Change both together,
 * or the glow no longer surrounds a selected card.
 */
export default prefab(
  VEzevCard,
  {},
  <node name="VEzevCard" size={[150, 210]}>
    <Picture
      ref={$.iconSelect}
      name="iconSelect"
      frame="DiziVive|Texture/Game/card_select"
      y={16}
      active={false}
    />
    <Picture name="face" size={[150, 210]} sprite={$.sprCard} />
  </node>,
);
