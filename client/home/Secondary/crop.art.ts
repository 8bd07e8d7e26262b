/*
 * Draws the dark backdrop and the frame of the crop page.
 */
import * as kit from "tools/art/kit";
import { box, path } from "tools/art/kit/shapes";

/**
 * Four open L-shaped strokes. They stop at 40 and 60, so the middle of each side shows just the
 * thin white line.
 */
const corners = "M4 40V4H40M60 4H96V40M96 60V96H60M40 96H4V60";

export default {
  "Texture/Crop/night": kit.picture(16, 16, box(0, 0, 16, 16, 0, "#2a1d47"), [4, 4, 4, 4]),
  "Texture/Crop/corners": kit.picture(
    100,
    100,
    box(5, 5, 90, 90, 0, "none", `stroke="#fff" stroke-width="3"`) +
      path(corners, "none", `stroke="${kit.tones.orange.body}" stroke-width="8"`),
    [46, 46, 46, 46],
  ),
} satisfies kit.Art;
