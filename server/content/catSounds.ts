/*
 * Describes the effects of a card table as recipes for the sound kit and files them under the
 * paths that the client asks for. `swish` and `meow` return bare voices, which a table entry can
 * mix with others before `sound` joins them; `chime` and `growl` return finished sounds. The whole
 * table is put together when the module loads, and the exported map adds folder and ending to its
 * keys.
 */
import { atLevel, run, sound, type Sound, type Voice } from "tools/sound/kit";

const bell: Omit<Voice, "pitch"> = { wave: "triangle", length: 0.4, fade: 6, volume: 0.26 };
const thump: Voice = { pitch: 520, to: 130, length: 0.35, fade: 5, volume: 0.6 };
const swish = (start = 0, pitch = 2600): Voice => ({
  wave: "noise",
  pitch,
  to: 800,
  start,
  length: 0.12,
  fade: 5,
  volume: 0.22,
});
const chime = (notes: string, step = 0.08) => sound(...run(notes, step, bell));

/** Up and down again; the angrier, the lower and rougher. */
function meow(anger: number): Voice[] {
  // Anger 0 starts at 720 and anger 7 at 265; from 12 on the pitch would be negative. The second
  // voice takes over at 0.14, just before the first ends at 0.15, and at the pitch that the first
  // has reached, so the two are heard as one cry.
  const pitch = 720 - anger * 65;
  // A saw wave is richer in overtones and sounds louder, hence half the volume.
  const voice = { wave: anger > 3 ? "saw" : "triangle", volume: anger > 3 ? 0.13 : 0.26 } as const;
  return [
    { ...voice, pitch, to: pitch * 1.45, length: 0.15, attack: 0.05, fade: 0 },
    { ...voice, pitch: pitch * 1.45, to: pitch * 0.8, start: 0.14, length: 0.3 + anger * 0.04, fade: 2 },
  ];
}

/** A growl over a heartbeat, which both quicken with the stage. */
function growl(stage: number): Sound {
  // Stage 5 loops every 1.2 seconds, stage 7 every 0.64. The loop must outlast the second
  // heartbeat, which ends at 0.34.
  const loop = 2.6 - stage * 0.28;
  const rumble = { wave: "saw", length: loop, attack: loop / 3, fade: 2, volume: stage * 0.008 } as const;
  const beats = [0, 0.18].map((start) => ({ ...thump, pitch: 360, start, length: 0.16, volume: 0.3 }));
  return {
    loop,
    voices: [{ ...rumble, pitch: stage * 40 }, { ...rumble, pitch: stage * 40 + 23 }, ...beats],
  };
}

/**
 * The position is the score: `card_num_0` plays C5 twice, `card_num_10` plays C5 and C7. A note
 * inserted here shifts the files after it.
 */
const SCALE = "C5 D5 E5 G5 A5 C6 D6 E6 G6 A6 C7".split(" ");

const byName: Record<string, Sound> = {
  dealCard: sound(...[0, 0.11, 0.22, 0.33].map((start) => swish(start))),
  takeCard: sound(swish(0, 1800)),
  playCard: sound(swish(0, 3600)),
  playCardEffect: sound({ ...thump, pitch: 680, length: 0.14, volume: 0.35 }),
  selectCard: sound({ pitch: 700, to: 1100, length: 0.07, fade: 5, volume: 0.25 }),
  flipCard: sound(swish(), swish(0.1, 4200)),
  flipCardGirl: sound(...meow(0)),
  yourTurn: chime("G5 C6 E6"),
  card2Effect: chime("A5 A5", 0.14),
  cardExchangeEffect: sound(swish(), swish(0.25, 1600), swish(0.5, 3400)),
  exchange: chime("E5 B5 E5 B5"),
  turnDirection: sound(
    { ...bell, pitch: 300, to: 1200, fade: 1 },
    { ...bell, pitch: 1200, to: 400, start: 0.3 },
  ),
  scoreAdd: sound({ ...bell, pitch: 320, to: 760, fade: 3 }),
  scoreSub: sound({ ...bell, pitch: 760, to: 320, fade: 3 }),
  x10: sound(thump, ...run("C6 G6", 0.06, bell)),
  speedUpEffect: sound(
    ...run("E5 A5 E5 A5 E5 A5", 0.11, { wave: "square", length: 0.1, fade: 2, volume: 0.12 }),
  ),
  timeEnd: chime("C6 C6 C6 C6 C6 C6 C5", 0.09),
  zado: atLevel(
    "loud",
    sound(
      ...meow(7),
      { ...thump, start: 0.15 },
      { wave: "noise", pitch: 1400, to: 70, start: 0.15, length: 1.3, volume: 0.8 },
    ),
  ),
  outEffect: sound(swish(), { ...thump, start: 0.36 }),
  out: chime("G5 F#5 F5 E5", 0.22),
  gameOver: chime("C5 E5 G5 C6 G5 C6 E6", 0.11),
  card_type_2: chime("C6 G5 E5 C5"),
  card_type_3: chime("C5 G5 C6 G5 C5", 0.06),
  card_type_4: chime("D5 A5 F5 D6"),
  card_type_5: chime("E5 E6", 0.16),
  ...Object.fromEntries(SCALE.map((note, score) => [`card_num_${score}`, chime(`${SCALE[0]} ${note}`)])),
  ...Object.fromEntries([5, 6, 7].map((stage) => [`catIdle${stage}`, growl(stage)])),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((from) => [`catup${from}_${from + 1}`, sound(...meow(from))])),
};

/** The sounds of the Duver Izu table, by path. */
export const catSounds = new Map(
  Object.entries(byName).map(([name, one]) => [`zoz/audio/sound/${name}.mp3`, one]),
);
