/*
 * Builds the card sounds from short noise sweeps and triangle tones.
 */
import { run, sound, type Sounds } from "tools/sound/kit";

/**
 * `as const` keeps `wave` a literal type instead of a plain string. Each sweep lasts 0.1, so
 * starts of 0, 0.1 and 0.2 follow one another without a gap.
 */
const swish = (start: number) =>
  ({ wave: "noise", pitch: 5200, to: 1400, start, length: 0.1, volume: 0.28 }) as const;

export default {
  "Sound/cardEnter": sound(swish(0), swish(0.1), swish(0.2)),
  "Sound/openCard": sound(
    swish(0),
    ...run("C5 G5 C6 E6 G6", 0.08, { wave: "triangle", length: 0.6, volume: 0.24 }),
  ),
  "Sound/openOtherCard": sound(swish(0), { wave: "triangle", pitch: 440, to: 330, length: 0.2, volume: 0.2 }),
} satisfies Sounds;
