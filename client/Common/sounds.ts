import { run, sound, tune, type Sounds } from "tools/sound/kit";

/** Sounds that every screen may use. */
export default {
  "Sound/click": sound({ wave: "triangle", pitch: 520, to: 880, length: 0.08 }),
  "Sound/open": sound(
    { pitch: 320, to: 760, length: 0.16 },
    { wave: "triangle", pitch: 990, start: 0.08, length: 0.14, volume: 0.2 },
  ),
  "Sound/close": sound({ pitch: 700, to: 280, length: 0.16 }),
  "Sound/coin": sound(...run("B5 E6", 0.07, { wave: "square", length: 0.32, volume: 0.22 })),
  "Sound/card": sound({ wave: "noise", pitch: 5200, to: 1400, length: 0.12, volume: 0.5 }),
  "Sound/tick": sound({ wave: "triangle", pitch: 1250, length: 0.05, volume: 0.3 }),
  "Sound/notice": sound(...run("G5 C6", 0.12, { length: 0.5, volume: 0.3 })),
  "Sound/success": sound(...run("C5 E5 G5 C6", 0.1, { wave: "triangle", length: 0.45 })),
  "Sound/fail": sound(...run("G4 Eb4 C4", 0.16, { wave: "triangle", length: 0.4 })),
  "Sound/explode": sound(
    { wave: "noise", pitch: 3200, to: 90, length: 1.1, volume: 1.4, fade: 3 },
    { pitch: 130, to: 32, length: 0.7, volume: 0.8, fade: 3 },
  ),
  "Sound/home": tune(
    116,
    {
      notes: `E5 G5:.5 E5:.5 C5 G4   A4:.5 C5:.5 E5 D5:.5 C5:.5 A4   A4:.5 C5:.5 F5 E5:.5 D5:.5 C5   D5:1.5 B4:.5 G4 .
              E5 G5:.5 E5:.5 C6 G5   A5:.5 G5:.5 E5 C5:.5 D5:.5 E5   F5:.5 E5:.5 D5 C5:.5 D5:.5 B4   C5:2 . G4:.5 B4:.5`,
      ...{ wave: "triangle", volume: 0.3, ring: 1.6 },
    },
    {
      notes: `. E4+G4 . E4+G4  . C4+E4 . C4+E4  . C4+F4 . C4+F4  . B3+F4 . B3+F4
              . E4+G4 . E4+G4  . C4+E4 . C4+E4  . C4+F4 . B3+F4  . E4+G4 . E4+G4`,
      ...{ volume: 0.1, fade: 6 },
    },
    {
      notes:
        "C3 G3 C3 G3  A2 E3 A2 E3  F2 C3 F2 C3  G2 D3 G2 D3  C3 G3 C3 G3  A2 E3 A2 E3  F2 C3 G2 D3  C3 G2 C3 G2",
      ...{ wave: "triangle", volume: 0.26, fade: 3 },
    },
  ),
} satisfies Sounds;
