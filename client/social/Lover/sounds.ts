/*
 * Two sound cues, built from runs of notes and keyed by path.
 */
import { run, sound, type Sounds } from "tools/sound/kit";

export default {
  "Sound/bless": sound(...run("E6 A6", 0.06, { length: 0.28, volume: 0.25 })),
  "Sound/ring": sound(...run("G5 C6 E6 G6 C7", 0.08, { length: 0.7, volume: 0.18 })),
} satisfies Sounds;
