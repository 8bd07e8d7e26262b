import { run, sound, tune, type Sound, type Voice } from "tools/sound/kit";
import { samplesOf } from "tools/sound/synth";
import { encodeWav } from "tools/sound/wav";
import { catSounds } from "./catSounds";
import { classicSounds } from "./classicSounds";
import { rodUroSoundAt } from "./rodUroSounds";

const bell: Omit<Voice, "pitch"> = { wave: "triangle", length: 0.5, fade: 6, volume: 0.3 };
const thump: Voice = { pitch: 160, to: 50, length: 0.3, fade: 6, volume: 0.6 };
const swish: Voice = { wave: "noise", pitch: 2500, to: 900, length: 0.16, fade: 5, volume: 0.25 };

const click = sound({ pitch: 900, to: 600, length: 0.07, fade: 7 });
const card = sound(swish);
const start = sound(...run("C5 E5 G5 C6", 0.1, bell));
const win = sound(...run("C5 E5 G5 C6 G5 C6", 0.12, { ...bell, length: 0.7 }));
const fail = sound(...run("G4 E4 C4 A3", 0.18, { ...bell, length: 0.6 }));
const blast = sound({ wave: "noise", pitch: 1200, to: 80, length: 1.1, fade: 4, volume: 0.8 }, thump);
const low = sound({ wave: "triangle", pitch: 190, to: 150, length: 0.18, fade: 3 });
const high = sound({ wave: "triangle", pitch: 420, to: 520, length: 0.18, fade: 3 });

const lead: Omit<Voice, "pitch" | "start" | "length"> = { wave: "triangle", fade: 3, volume: 0.16 };
const bass: typeof lead = { wave: "sine", fade: 2, volume: 0.25 };
const calm = [
  { ...lead, beat: 0.5, notes: "E5 G5 C6 G5 E5 G5 A5:1 F5 A5 C6 A5 G5 E5 D5:1" },
  { ...bass, beat: 2, notes: "C3 A3 F3 G3" },
];
const lively = [
  { ...lead, beat: 0.5, notes: "A4 C5 E5 A5 G5 E5 C5 E5 F5 A5 F5 C5 E5 D5 B4 G4" },
  { ...bass, beat: 1, notes: "A2 A3 C3 C4 F2 F3 G2 G3" },
];

/** What to play for the sounds that lie on a content server, by their file names. */
const groups: [Sound, string][] = [
  ...Object.entries(classicSounds).map(([name, recipe]): [Sound, string] => [recipe, name]),
  [click, "button"],
  [card, "take_card"],
  [start, "act_combine_success find_mate_success"],
  [win, "game_win act_get_reward challenge_success battle_pass_get_reward"],
  [sound({ ...bell, pitch: 1320, length: 0.16 }), "act_lottery"],
  [fail, "fail gameover game_over game_fail"],
  [blast, "zado"],
  [low, "male_use_0 male_use_1 male_use_2 male_be_use_0 male_be_use_1 male_be_use_2"],
  [high, "female_use_0 female_use_1 female_use_2 female_be_use_0 female_be_use_1 female_be_use_2"],
  [tune(92, ...calm), "main_bgm"],
  [tune(108, ...lively), "game_bgm bgm_normal"],
  [tune(140, ...lively), "bgm_speedUp"],
];
const recipes = new Map(groups.flatMap(([recipe, names]) => names.split(" ").map((name) => [name, recipe])));

/** What a feature's `served.ts` may export as `sounds`, by their paths below "/files/". */
export type ServedSounds = Record<string, Sound>;

const features = import.meta.glob<{ sounds?: ServedSounds }>("../features/*/**/served.ts", { eager: true });
const served = new Map(Object.values(features).flatMap(({ sounds = {} }) => Object.entries(sounds)));
const rendered = new Map<Sound, Buffer>();

/** Browsers tell the kind of a sound by its content, whatever its name ends with. */
export function soundAt(path: string): Buffer | null {
  const recipe =
    rodUroSoundAt(path) ??
    served.get(path) ??
    catSounds.get(path.slice(path.indexOf("zoz/"))) ??
    recipes.get(/([^/]+)\.mp3$/.exec(path)?.[1] ?? "");
  if (!recipe) return null;
  let file = rendered.get(recipe);
  if (!file) rendered.set(recipe, (file = encodeWav(samplesOf(recipe))));
  return file;
}
