/*
 * Describes the sounds of the classic game as recipes for the sound kit, keyed by file name
 * without folder or ending. The spoken lines are generated from short melodies, once for each of
 * two voices, and the effects are layered from a few shared voices. Entries spread such a voice
 * and override what differs, so a change to `bell`, `flick` or `whoosh` is heard in several cards.
 */
import { atLevel, call, run, sound, type Sound, type Voice } from "tools/sound/kit";

/**
 * It has no pitch of its own, since `run` takes the pitches from its notes.
 */
const bell: Omit<Voice, "pitch"> = { wave: "triangle", length: 0.45, fade: 6, volume: 0.26 };
const flick: Voice = { wave: "noise", pitch: 4200, to: 1500, length: 0.05, fade: 5, volume: 0.3 };
/**
 * Repeats a voice at the given starts, replacing any start it had. `shuffle` gets two riffles of
 * eight flicks this way: the eighth begins at 0.28, the ninth only at 0.42.
 */
const at = (voice: Voice, ...starts: number[]) => starts.map((start) => ({ ...voice, start }));

/** The clang of a pan, made of inharmonic partials. */
const clang = (pitch: number, length: number): Voice[] =>
  [1, 2.76, 5.4].map((part) => ({
    pitch: pitch * part,
    start: 0.17,
    length,
    fade: 5 + part,
    volume: 0.34 / part,
  }));
/**
 * It lasts 0.18 seconds and `clang` begins at 0.17, so the pan strikes just as the swing ends.
 * Change the two together.
 */
const whoosh: Voice = {
  wave: "noise",
  pitch: 700,
  to: 3200,
  length: 0.18,
  attack: 0.1,
  fade: 1,
  volume: 0.25,
};

/** In semitones: a player crows over a card that they use, and wails at one that hits them. */
const LINES = {
  use: [
    [0, 5],
    [0, 4, 9],
    [7, 7, 12],
  ],
  be_use: [
    [7, 0],
    [9, 5, -2],
    [4, 3, -3],
  ],
};
/**
 * Two voices, two lines and three melodies give twelve names, from `male_use_0` to
 * `female_be_use_2`. The last number is the melody's position in `LINES`, so reordering them
 * changes which file says what.
 */
const voiceLines = Object.entries({ male: 290, female: 520 }).flatMap(([gender, pitch]) =>
  Object.entries(LINES).flatMap(([line, melodies]) =>
    melodies.map((melody, take) => [
      `${gender}_${line}_${take}`,
      call({ wave: "triangle", pitch, pace: 0.11 }, melody),
    ]),
  ),
);

/** The cards of the classic game can be told apart by ear. By the names of their files. */
export const classicSounds: Record<string, Sound> = {
  ...Object.fromEntries(voiceLines),
  take_card: sound({ ...flick, pitch: 2500, to: 900, length: 0.16 }),
  zado: atLevel(
    "loud",
    sound(
      { wave: "noise", pitch: 1600, to: 80, length: 1.1, volume: 0.7 },
      { pitch: 480, to: 130, length: 0.3, fade: 6, volume: 0.6 },
    ),
  ),
  be_transfer: sound(whoosh, ...clang(420, 0.5)),
  super_transfer: sound(whoosh, ...clang(300, 1.3), {
    pitch: 480,
    to: 130,
    start: 0.17,
    length: 0.5,
    volume: 0.6,
  }),
  skip: sound({ wave: "triangle", pitch: 260, to: 1100, length: 0.22, fade: 2, volume: 0.3 }, whoosh),
  reverse: sound(
    { wave: "triangle", pitch: 380, to: 900, length: 0.16, fade: 0, volume: 0.25 },
    { wave: "triangle", pitch: 900, to: 330, start: 0.16, length: 0.24, fade: 2, volume: 0.25 },
  ),
  shuffle: sound(
    ...at(flick, ...Array.from({ length: 16 }, (_, index) => index * 0.04 + (index > 7 ? 0.1 : 0))),
  ),
  perspect: sound(...at({ pitch: 900, to: 1700, length: 0.16, fade: 3, volume: 0.22 }, 0, 0.17, 0.34)),
  prediction: sound(...run("D5 F#5 G#5 C6 E6", 0.09, { ...bell, wave: "sine", length: 0.9 })),
  defbomb: sound(
    ...at({ ...flick, pitch: 7000 }, 0, 0.12),
    ...run("C5 G5 C6", 0.09, { ...bell, start: 0.26 }),
  ),
  super_ask: sound(
    ...at({ wave: "saw", pitch: 1400, to: 120, length: 0.2, fade: 3, volume: 0.14 }, 0, 0.12, 0.26),
  ),
  super_exchange: sound(...run("C5 C6 E5 E6 G5 G6 C6", 0.07, bell)),
  // It plays in a loop: a fuse that hisses, and a clock.
  get_zado: atLevel(
    "soft",
    sound(
      { wave: "noise", pitch: 6500, length: 1, fade: 0, volume: 0.05 },
      { wave: "square", pitch: 990, length: 0.07 },
      { wave: "square", pitch: 740, start: 0.5, length: 0.07 },
    ),
  ),
};
