/*
 * Supplies the sounds of a game with cats: fixed effects and music from a table, and calls that
 * are made from a throat and a melody. The path decides between them. A path with a skin number
 * goes to `meow`, and its result is kept in `made`; any other is looked up among the effects,
 * which are built when the module loads.
 */
import { atLevel, call, run, sound, tune, type Sound, type Throat, type Voice } from "tools/sound/kit";

const pluck: Omit<Voice, "pitch"> = { wave: "triangle", length: 0.35, fade: 6, volume: 0.28 };
const tick = (start: number, pitch = 1500): Voice => ({ pitch, start, length: 0.04, fade: 6, volume: 0.25 });
const thump = (start: number, pitch = 440): Voice => ({ pitch, to: 130, start, length: 0.25, volume: 0.6 });
function hiss(start: number, pitch: number, length = 0.08): Voice {
  return { wave: "noise", pitch, to: pitch / 3, start, length, fade: 5, volume: 0.25 };
}

/**
 * Keyed by file name. In `zado_countdown` the gaps between ticks shrink from 0.3 to 0.08 seconds,
 * and thump and noise strike together at 1.2. Both voices of `bgm` fill 16 beats, the upper one
 * counting in halves, so they must be lengthened together.
 */
const effects: Record<string, Sound> = {
  click: sound({ pitch: 620, to: 940, length: 0.06, fade: 6, volume: 0.3 }),
  deal_card: sound(...[0, 1, 2, 3, 4].map((card) => hiss(card * 0.06, 3200))),
  play_card: sound(hiss(0, 2400, 0.16), thump(0.2, 620)),
  show_card: sound(...run("A4 C5 E5 G#5 A5 C6 E6 G#6", 0.11, pluck)),
  query: sound(thump(0), ...run("E5 A#5", 0.12, { wave: "saw", length: 0.4, fade: 3, volume: 0.16 })),
  pending_cut: sound(...[0, 0.2, 0.8, 1].map((start) => thump(start, 360)), tick(0.5), tick(1.3, 1100)),
  cut: sound(hiss(0.16, 7000, 0.04), tick(0.22, 2600), hiss(0.24, 5000, 0.25)),
  // The bang comes with the smoke.
  zado_countdown: atLevel(
    "loud",
    sound(
      ...[0, 0.3, 0.55, 0.75, 0.9, 1, 1.08].map((start) => ({ ...tick(start, 1760), length: 0.07 })),
      thump(1.2, 480),
      { wave: "noise", pitch: 1300, to: 70, start: 1.2, length: 1.2, volume: 0.8 },
    ),
  ),
  game_start: sound(thump(0), ...run("A4 C5 D#5 E5 A5", 0.12, { ...pluck, length: 0.6 })),
  game_over: sound(...run("A4 C#5 E5 A5 E5 A5 C#6", 0.12, { ...pluck, length: 0.7 })),
  bgm: tune(
    104,
    {
      ...pluck,
      fade: 4,
      volume: 0.14,
      beat: 0.5,
      notes: "A4 . C5 D5 D#5 E5 . . G5 E5 . D5 C5 . A4 . F4 . A4 C5 D5 . C5 . B4 . G#4 B4 E5:1 . .",
    },
    { wave: "sine", fade: 3, volume: 0.28, notes: "A2 C3 E3 C3 A2 G2 A2 C3 D3 F3 A3 F3 E3 D3 B2 G#2" },
  ),
};

/** By the cat's skin. */
const throats: Record<string, Throat> = {
  1001: { wave: "triangle", pitch: 470, pace: 0.13 },
  1002: { wave: "sine", pitch: 300, pace: 0.19 },
  1003: { wave: "triangle", pitch: 760, pace: 0.11 },
  1004: { wave: "saw", pitch: 210, pace: 0.15 },
};

/** What a call says is its melody, in semitones. */
const calls: Record<string, number[]> = {
  play_card: [0, 4],
  play_card3_: [0, 4, 7, 12],
  query: [0, 0, 9],
  query_fail: [5, 2, -4],
  beQuery_succ: [10, 9, 3, -2],
  beQuery_fail: [7, 4, 7, 12],
  cut: [2, 3, 2, 3, 1],
  un_zado: [12, 5, 7],
  zado: [14, 12, 5, -7],
  super_idle: [3, -1],
};

/** The takes of a line differ in pitch and speed. */
function meow(skin: string, type: string, take: number): Sound | undefined {
  const [throat, melody] = [throats[skin], calls[type]];
  if (!throat || !melody) return undefined;
  // Takes run from 1 to 3. The first is a little slower than the throat's pace, at 1.03 times the
  // step, and the third is quicker, at 0.79.
  const pace = throat.pace * (1.15 - take * 0.12);
  // Each take lies two semitones above the one before: skin 1001 calls at 470, then about 528 and
  // 592.
  return call({ ...throat, pace, pitch: throat.pitch * 2 ** ((take - 1) / 6) }, melody);
}

const made = new Map<string, Sound | undefined>();

/** The effects and the music of RodUro, and the calls of its four cats. */
export function rodUroSoundAt(path: string): Sound | undefined {
  // The last digit before the ending is the take, even after another digit: `play_card3_2.mp3` is
  // take 2 of `play_card3_`.
  const [line, skin = "", type = "", take] = /roduro_skin\/(\d+)\/(\w+)([1-3])\.mp3$/.exec(path) ?? [];
  if (!line) return effects[/roduro\/(\w+)\.mp3$/.exec(path)?.[1] ?? ""];
  // Asks `has`, because undefined is a valid stored answer for an unknown skin or call.
  if (!made.has(line)) made.set(line, meow(skin, type, Number(take)));
  return made.get(line);
}
