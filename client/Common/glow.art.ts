/*
 * Offers the glow alone, as a set of one picture.
 */
import * as kit from "tools/art/kit";

export default { "Texture/glow": kit.glow() } satisfies kit.Art;
