/*
 * Turns sound recipes into samples and measures them for peaks, jumps between the two ends, and
 * loudness. Addresses from the client's tables go through `soundOf` to a recipe. `faultsOf` then
 * gives one string for each defect, and the tests compare the collected strings with an empty
 * list, so a failure names the sound and what is wrong. Recipes of the server are measured after
 * mixing, those of the client's bundles as they are synthesised.
 */
import { expect, test } from "vitest";
import { AudioName, EAudioBgmName, RodUroAudioList, VEzevAudioName } from "client/Scripts/Utils/AudioName";
import type { Sound, Sounds } from "tools/sound/kit";
import { LEVELS, levelOf, loudnessOf, mixedSamplesOf, peakOf } from "tools/sound/levels";
import { sampleRate, samplesOf } from "tools/sound/synth";
import { catSounds } from "./catSounds";
import { classicSounds } from "./classicSounds";
import { recipeAt, served } from "./sounds";

/**
 * Vite resolves the pattern itself, so a new `sounds.ts` or `*.sounds.ts` below the client is
 * tested without being registered. `import: "default"` makes each value the table rather than the
 * module.
 */
const bundled = import.meta.glob<Sounds>("/client/**/{sounds,*.sounds}.ts", {
  eager: true,
  import: "default",
});

function soundOf(address: string): Sound {
  // The greedy pattern drops everything up to the last "/files/", which leaves the path that
  // `recipeAt` expects.
  const recipe = recipeAt(address.replace(/.*\/files\//, ""));
  if (!recipe) throw new Error(`Nothing is served at ${address}`);
  return recipe;
}

/** What a listener with a phone would complain of. The range is in decibels. */
function faultsOf(samples: Float32Array, [softest, loudest]: [number, number]): string[] {
  // Rounding comes before the comparison: in a range of -19 to -18, -18.4 counts as -18 and
  // passes, while -19.6 counts as -20 and fails. The range test is negated as a whole, so NaN is
  // reported too.
  const loudness = Math.round(loudnessOf(samples));
  return [
    peakOf(samples) > 0.9 && "clips",
    Math.abs(samples[0]! - samples.at(-1)!) > 0.02 && "clicks at an end",
    !(loudness >= softest && loudness <= loudest) && `is at ${loudness} dB`,
  ].filter((fault) => fault !== false);
}

/** Each at its own level. A sound that has only bass does not reach it. */
function faultsAmong(recipes: Iterable<readonly [string, Sound]>): string[] {
  return [...recipes].flatMap(([name, recipe]) => {
    const level = LEVELS[levelOf(recipe)];
    return faultsOf(mixedSamplesOf(recipe), [level - 1, level]).map((fault) => `${name} ${fault}`);
  });
}

test("every sound is there, clean, and heard from a phone", () => {
  const addresses = [AudioName, VEzevAudioName, RodUroAudioList].flatMap((table) => Object.values(table));
  const recipes = addresses.map((address) => [address, soundOf(address)] as const);
  expect(faultsAmong([...recipes, ...Object.entries(classicSounds), ...catSounds, ...served])).toEqual([]);
});

test("so are the sounds in the client's own bundles, which nobody levels", () => {
  const faults = Object.values(bundled).flatMap((table) =>
    Object.entries(table).flatMap(([name, recipe]) =>
      faultsOf(samplesOf(recipe), [LEVELS.soft, LEVELS.loud]).map((fault) => `${name} ${fault}`),
    ),
  );
  expect(faults).toEqual([]);
});

test.each(Object.entries(EAudioBgmName))(
  "%s stays in the background, and does not repeat too soon",
  (_, address) => {
    const samples = mixedSamplesOf(soundOf(address));
    // Equal bounds accept only a loudness that rounds to exactly this level.
    expect(faultsOf(samples, [LEVELS.background, LEVELS.background])).toEqual([]);
    expect(samples.length / sampleRate).toBeGreaterThan(9);
  },
);
