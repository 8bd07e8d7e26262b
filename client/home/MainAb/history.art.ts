/*
 * Draws the history page's two round buttons and two large icons.
 */
import * as kit from "tools/art/kit";

/**
 * The icon sits 3 above the disc's centre.
 */
const onDisc = (color: kit.Color, icon: string) =>
  kit.stack(kit.disc(color, 76), kit.at(0, -3, kit.icon(icon, 44)));

export default {
  "Texture/History/replay": onDisc("orange", "clapper-board"),
  "Texture/History/check": onDisc("blue", "magnifying-glass-tilted-left"),
  "Texture/History/hidden": kit.icon("see-no-evil-monkey", 140),
  "Texture/History/empty": kit.icon("bomb", 140),
} satisfies kit.Art;
