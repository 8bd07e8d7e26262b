/*
 * Builds the game's sounds from synthesised voices and lists them by the path of their audio file.
 * A few basic voices are spread into the others, where the fields written after the spread replace
 * those of the base.
 */
import type { ServedSounds } from "server/content/sounds";
import { atLevel, run, sound, type Sound, type Voice } from "tools/sound/kit";

/**
 * Has no pitch of its own, because `run` and `knocks` give one for each note. Where it is used
 * directly, the pitch is added on the spot.
 */
const bell: Omit<Voice, "pitch"> = { wave: "triangle", length: 0.4, fade: 6, volume: 0.28 };
const coin: Omit<Voice, "pitch"> = { wave: "square", length: 0.16, fade: 6, volume: 0.08 };
const thump: Voice = { pitch: 520, to: 130, length: 0.3, fade: 5, volume: 0.6 };
const swish: Voice = { wave: "noise", pitch: 4200, to: 1200, length: 0.13, fade: 4, volume: 0.3 };

/**
 * Short bell strokes at the given times, with the pitch gliding from `pitch` towards `to`. The
 * glide is divided by the number of strokes, so the last one stops short: the seven of the dice go
 * from 1500 to 900, not 800. Without `to` the pitch stays the same.
 */
const knocks = (times: number[], pitch: number, to = pitch) =>
  times.map((start, index): Voice => ({
    ...bell,
    start,
    length: 0.05,
    pitch: pitch + ((to - pitch) * index) / times.length,
  }));
/**
 * Six strokes 0.07 apart, then a thump at 0.42, just where a seventh would fall. Swapping the two
 * pitches turns the rise into a fall.
 */
const ratchet = (from: number, to: number) =>
  sound(...knocks([0, 0.07, 0.14, 0.21, 0.28, 0.35], from, to), { ...thump, start: 0.42, volume: 0.3 });

/**
 * The keys become file names, so renaming one changes its path. A later `start` joins parts in
 * sequence: the opening has three notes 0.6 apart, and its run begins at 3 * 0.6 = 1.8.
 */
const byName: Record<string, Sound> = {
  dice: sound(...knocks([0, 0.08, 0.19, 0.33, 0.45, 0.53, 0.58], 1500, 800)),
  icon_move: sound({ pitch: 380, to: 720, length: 0.09, fade: 5, volume: 0.35 }),
  gun_up: ratchet(520, 1240),
  gun_down: ratchet(1240, 520),
  fire: sound(
    { ...thump, start: 0.08 },
    { ...swish, start: 0.08, volume: 0.6 },
    { pitch: 1700, to: 700, start: 0.25, length: 0.3, fade: 1, volume: 0.08 },
  ),
  zado: atLevel(
    "loud",
    sound({ wave: "noise", pitch: 2400, to: 70, length: 1, fade: 4, volume: 0.7 }, thump),
  ),
  upgrade_zado: sound(...run("C5 G5 C6", 0.08, { ...bell, wave: "square", volume: 0.1 })),
  dismantle_zado: sound(
    { ...swish, pitch: 900, to: 300, start: 0.1, length: 0.25, volume: 0.7 },
    { ...bell, pitch: 1900, start: 0.16 },
  ),
  // It repeats while the player makes up their mind, so it ends on a rest.
  trigger_zado: atLevel("soft", { voices: run("A5 E5", 0.4, { ...bell, length: 0.2 }), loop: 0.8 }),
  double_damage: sound({
    wave: "noise",
    pitch: 300,
    to: 2600,
    length: 0.9,
    attack: 0.4,
    fade: 2,
    volume: 0.8,
  }),
  rampage_1: sound({ wave: "saw", pitch: 140, to: 760, length: 0.6, fade: 1, volume: 0.12 }),
  rampage_2: sound({ ...thump, pitch: 680 }, { ...bell, pitch: 1320 }),
  bind_card: sound(...run("E5 G#5 B5 E6 B5 E6", 0.06, { ...bell, wave: "sine" })),
  card_together: sound(swish, { ...swish, start: 0.08 }),
  deal_card: sound(swish),
  gain_coin: sound(...run("B5 E6 C#6 F#6 E6 A6 F#6 B6", 0.08, coin)),
  fly_coin: sound(...run("B5 E6 B5 E6", 0.05, coin)),
  upgrade_base: sound(
    ...knocks([0, 0.12, 0.24], 330),
    ...run("G4 C5 E5 G5 C6", 0.08, { ...bell, start: 0.32 }),
  ),
  gamestart: sound(
    ...run("G4 G4 G4", 0.6, bell),
    ...run("C5 E5 G5 C6", 0.05, { ...bell, start: 1.8, length: 0.7 }),
  ),
  draw_single: sound({ ...bell, pitch: 1100, length: 0.05 }),
  draw_finish: sound(...run("G5 C6", 0.1, { ...bell, length: 0.6 })),
  gameover: sound(...run("C5 C5 C5 E5 G5 E5 G5 C6", 0.13, { ...bell, length: 0.6 })),
};

export const sounds: ServedSounds = Object.fromEntries(
  Object.entries(byName).map(([name, one]) => [`media/audio/dizivive/${name}.mp3`, one]),
);
