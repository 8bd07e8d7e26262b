import * as kit from "tools/art/kit";

/** The light behind a reward. */
export default {
  "Texture/rays": kit.rays(),
  "Texture/glow": kit.glow(),
} satisfies kit.Art;
