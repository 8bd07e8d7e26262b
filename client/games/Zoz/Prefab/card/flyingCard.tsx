/*
 * A bare card sprite with a starting frame, sized like table cards.
 */
import { prefab, Sprite } from "engine";
import { CARD_SIZE } from "../../Blocks/common";

export default prefab(Sprite, { frame: "Zoz|card/card_0" }, <node name="flyingCard" size={CARD_SIZE} />);
