/*
 * Layers a glow and two equal sets of rays into one shine.
 */
import * as kit from "tools/art/kit";

export default {
  "Texture/shine": kit.stack(kit.glow(240, "#ffc21f", 1), kit.rays(240, "#ff9d00"), kit.rays(240, "#ff9d00")),
} satisfies kit.Art;
