import { run, sound, type Sound, type Voice } from "tools/sound/kit";
import { mixedSamplesOf } from "tools/sound/levels";
import { encodeWav } from "tools/sound/wav";
import { catSounds } from "./catSounds";
import { classicSounds } from "./classicSounds";
import { music } from "./music";
import { rodUroSoundAt } from "./rodUroSounds";

const bell: Omit<Voice, "pitch"> = { wave: "triangle", length: 0.5, fade: 6, volume: 0.3 };

const success = sound(...run("C5 E5 G5 C6", 0.1, bell));
const win = sound(...run("C5 E5 G5 C6 G5 C6", 0.12, { ...bell, length: 0.7 }));
const fail = sound(...run("G5 E5 C5 A4", 0.18, { ...bell, length: 0.6 }));

/** The sounds that lie on a content server, by the names of their files. */
const recipes = new Map<string, Sound>(
  Object.entries({
    ...classicSounds,
    ...music,
    button: sound({ pitch: 900, to: 600, length: 0.07, fade: 7 }),
    act_lottery: sound({ ...bell, pitch: 1320, length: 0.16 }),
    act_combine_success: success,
    find_mate_success: success,
    game_win: win,
    act_get_reward: win,
    challenge_success: win,
    battle_pass_get_reward: win,
    fail,
    game_fail: fail,
    // Winner and losers hear the same one.
    gameover: sound(...run("G5 E5 G5 C5", 0.14, { ...bell, length: 0.7 })),
  }),
);

/** What a feature's `served.ts` may export as `sounds`, by their paths below "/files/". */
export type ServedSounds = Record<string, Sound>;

const features = import.meta.glob<{ sounds?: ServedSounds }>("../features/*/**/served.ts", { eager: true });
export const served = new Map(Object.values(features).flatMap(({ sounds = {} }) => Object.entries(sounds)));
const rendered = new Map<Sound, Buffer>();

export function recipeAt(path: string): Sound | undefined {
  return (
    rodUroSoundAt(path) ??
    served.get(path) ??
    catSounds.get(path.slice(path.indexOf("zoz/"))) ??
    recipes.get(/([^/]+)\.mp3$/.exec(path)?.[1] ?? "")
  );
}

/** Browsers tell the kind of a sound by its content, whatever its name ends with. */
export function soundAt(path: string): Buffer | null {
  const recipe = recipeAt(path);
  if (!recipe) return null;
  let file = rendered.get(recipe);
  if (!file) rendered.set(recipe, (file = encodeWav(mixedSamplesOf(recipe))));
  return file;
}
