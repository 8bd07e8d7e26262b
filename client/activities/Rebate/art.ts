/*
 * Draws the diamonds beside the bonus offer and the pale button of plain tier rows.
 */
import * as kit from "tools/art/kit";

const { at, resized, room, stack, twinkle } = kit;

export default {
  "Texture/bonus": stack(
    room(150, 140),
    resized(136, kit.heap(kit.diamond, 5)),
    at(52, -44, twinkle(34, "#ffb52e")),
  ),
  "Texture/button_pale": kit.button("tint"),
} satisfies kit.Art;
