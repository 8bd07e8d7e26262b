/*
 * Maps texture paths to small pictures drawn in code: two labelled badges, a ring and a dot.
 */
import * as kit from "tools/art/kit";
import { circle } from "tools/art/kit/shapes";

const { icon, ink, picture, stack, words } = kit;

/**
 * The ring's radius of 54 plus half its stroke of 12 makes 60, so it just touches its picture's
 * edge.
 */
export default {
  "Texture/mark_owner": stack(kit.pill("orange", 62, 30), words("房主", 22, ink, 0)),
  "Texture/mark_gamer": stack(kit.disc("green", 32), icon("video-game", 22, 1)),
  "Texture/countdown": picture(120, 120, circle(60, 60, 54, "none", `stroke="#fff" stroke-width="12"`)),
  "Texture/dot": picture(32, 32, circle(16, 16, 15, "#fff")),
} satisfies kit.Art;
