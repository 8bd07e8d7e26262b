/*
 * Draws the textures of the HangUp button, its tooltip and the area for leaving.
 */
import * as kit from "tools/art/kit";
import { box, circle, path } from "tools/art/kit/shapes";

const { at, icon, picture, stack } = kit;

/**
 * Three strokes: a door frame open to the right, the shaft of an arrow through the opening, and
 * its head.
 */
const DOOR = "M40 10H14V62H40M30 36H64M52 23L65 36L52 49";
const pen = `stroke="#fff" stroke-width="7" stroke-linecap="round" stroke-linejoin="round"`;

/**
 * The pointer starts at 250, inside the 252 wide box, so no seam shows. The box's middle is 8 left
 * of the picture's, hence the -8 for the words.
 */
const tip = picture(268, 64, box(0, 0, 252, 64, 22, kit.ink) + path("M250 18L268 32L250 46Z", kit.ink));

export default {
  "Texture/HangUp/ring": picture(
    128,
    128,
    circle(64, 64, 64, kit.ink) + circle(64, 64, 59, kit.tones.purple.body),
  ),
  "Texture/HangUp/mark": stack(kit.disc("yellow", 48), icon("studio-microphone", 30)),
  "Texture/HangUp/exit_room_guide_tooltip": stack(tip, at(-8, 0, kit.words("拖到底部可退出派对", 24))),
  /** White, to be tinted. */
  "Texture/HangUp/target": picture(120, 120, box(0, 0, 120, 180, 44, "#fff"), [50, 50, 50, 10]),
  "Texture/HangUp/exit": picture(72, 72, path(DOOR, "none", pen)),
} satisfies kit.Art;
