/*
 * Checks a rendered tune's length, the wrap of its last note, and the pitches of note names.
 */
import { expect, test } from "vitest";
import { samplesOf, sampleRate } from "./synth";
import { pitchOf, tune } from "./tune";

test("music lasts its beats, and a note that rings past the end is heard at the beginning", () => {
  // At 60 beats a minute A4 starts at 3 seconds and rings for 1.5, so its last half second lands
  // at the beginning.
  const samples = samplesOf(tune(60, { notes: ". . . A4", fade: 0, ring: 1.5 }));
  expect(samples.length).toBe(4 * sampleRate);
  const loudest = (from: number, to: number) =>
    Math.max(...samples.slice(from * sampleRate, to * sampleRate));
  expect(loudest(0, 0.4)).toBeGreaterThan(0.3);
  expect(loudest(1, 2.9)).toBe(0);
  expect([pitchOf("A4"), pitchOf("C5"), pitchOf("Bb3")].map(Math.round)).toEqual([440, 523, 233]);
});
