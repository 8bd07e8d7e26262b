/*
 * Draws the gift panel's small parts, with two helpers for the shapes that differ only in colour.
 */
import * as kit from "tools/art/kit";
import { box, circle } from "tools/art/kit/shapes";

const { tones } = kit;

const dot = (color: string) => kit.picture(12, 12, circle(6, 6, 6, color));
/**
 * The four 15s equal the corner radius, so the round corners lie within them and a strip of 2 is
 * left in the middle.
 */
const plate = (color: string) => kit.picture(32, 32, box(0, 0, 32, 32, 15, color), [15, 15, 15, 15]);

export default {
  "Texture/Gift/selected": kit.picture(
    80,
    80,
    box(0, 0, 80, 80, 24, tones.orange.body) + box(5, 5, 70, 70, 19, "#fff6c8"),
    [28, 28, 28, 28],
  ),
  "Texture/Gift/tag": plate(tones.red.body),
  "Texture/Gift/vip": plate(tones.purple.shade),
  "Texture/Gift/count": plate(tones.pink.shade),
  "Texture/Gift/note": kit.panel("purple"),
  "Texture/Gift/dot_off": dot(tones.cream.shade),
  "Texture/Gift/dot_on": dot(tones.orange.shade),
  "Texture/Gift/arrow": kit.glyph("up", 32, kit.ink, 0),
  "Texture/Gift/empty": kit.faded(0.6, kit.icon("wrapped-gift", 140)),
} satisfies kit.Art;
