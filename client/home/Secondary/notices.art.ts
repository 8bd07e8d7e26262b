/*
 * Draws the microphone permission pictures and the strength sign.
 */
import * as kit from "tools/art/kit";

/**
 * The sign sits at the lower right of the disc, so both permission pictures differ in nothing
 * else.
 */
const mark = (sign: kit.Picture) =>
  kit.stack(
    kit.room(220, 190),
    kit.disc("blue", 170),
    kit.at(0, -6, kit.icon("microphone", 112)),
    kit.at(66, 56, sign),
  );

export default {
  "Texture/Permission/denied": mark(kit.signButton("close", "red", 68)),
  "Texture/Permission/apply": mark(kit.signButton("check", "green", 68)),
  "Texture/SupplyStrength/strength": kit.stack(kit.glow(240, "#ffd15c"), kit.icon("high-voltage", 180)),
} satisfies kit.Art;
