import * as kit from "tools/art/kit";

/** The light behind a reward. The loading overlay has it too, so each start downloads it. */
export default { "Texture/rays": kit.rays() } satisfies kit.Art;
