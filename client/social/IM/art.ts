/*
 * Draws this folder's pictures with the art kit, keyed by texture path; `satisfies` checks the
 * entries without widening their type.
 */
import * as kit from "tools/art/kit";

const { at, icon, stack } = kit;

export default {
  "Texture/mail": stack(kit.disc("blue", 100), at(0, -3, icon("bell", 60))),
  "Texture/mute": kit.faded(0.7, kit.grey(icon("bell-with-slash", 32))),
  "Texture/setting": kit.signButton("more", "blue", 64),
  "Texture/own_bubble": kit.bubble("yellow"),
  "Texture/greeting": kit.shadePlate(0.75, 48, 44),
  "Texture/next": kit.glyph("next", 36, "#846751", 0),
} satisfies kit.Art;
