import { run, sound, type Sounds } from "tools/sound/kit";

/** Sounds that every screen may use. */
export default {
  "Sound/coin": sound(...run("B5 E6", 0.07, { wave: "square", length: 0.32, volume: 0.26 })),
  "Sound/success": sound(...run("C5 E5 G5 C6", 0.1, { wave: "triangle", length: 0.45, volume: 0.3 })),
} satisfies Sounds;
