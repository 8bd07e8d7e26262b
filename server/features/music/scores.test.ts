/*
 * Checks that each chord has one bar of four beats, where `E5:1 G5` counts 1 + 0.5 since a missing
 * length means half a beat.
 */
import { expect, test } from "vitest";
import { scores } from "./scores";

test.each(Object.entries(scores))(
  "the melody of %s keeps in time with its chords",
  (_id, { verse, chorus }) => {
    const beatsOf = (bar: string) =>
      bar.split(" ").reduce((sum, note) => sum + Number(note.split(":")[1] ?? 0.5), 0);
    for (const [chords, melody] of [verse, chorus])
      expect(melody.split(" | ").map(beatsOf)).toEqual(chords.split(" ").map(() => 4));
  },
);
