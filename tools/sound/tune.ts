import type { Sound, Voice } from "./synth";

/** One instrument and its notes: "C5 E5:2 . G4+C5" is a beat, two beats, a rest, and two notes at once. */
export interface Part extends Omit<Voice, "pitch" | "start" | "length"> {
  notes: string;
  /** Beats that a note without a length takes. */
  beat?: number;
  /** How long notes ring, in their own lengths. */
  ring?: number;
}

/** The same voice on one note after the other: "C5 E5 G5". */
export function run(notes: string, step: number, voice: Omit<Voice, "pitch">): Voice[] {
  return notes
    .split(" ")
    .map((name, i) => ({ ...voice, pitch: pitchOf(name), start: (voice.start ?? 0) + i * step }));
}

/** Music that repeats without a seam. */
export function tune(beatsPerMinute: number, ...parts: Part[]): Sound {
  const beat = 60 / beatsPerMinute;
  const voices: Voice[] = [];
  let loop = 0;
  for (const { notes, beat: usual = 1, ring = 1, ...voice } of parts) {
    let start = 0;
    for (const word of notes.trim().split(/\s+/)) {
      const [names, beats] = word.split(":") as [string, string?];
      const length = (beats ? Number(beats) : usual) * beat;
      if (names !== ".") {
        for (const name of names.split("+"))
          voices.push({ ...voice, pitch: pitchOf(name), start, length: length * ring });
      }
      start += length;
    }
    loop = Math.max(loop, start);
  }
  return { voices, loop };
}

const steps: Record<string, number> = { C: -9, D: -7, E: -5, F: -4, G: -2, A: 0, B: 2 };

/** "A4" is 440 hertz; "C#5" and "Bb3" are the black keys. */
export function pitchOf(name: string): number {
  const [, letter, sign, octave] = /^([A-G])([#b]?)(\d)$/.exec(name) ?? [];
  if (!letter) throw new Error(`${name} is no note`);
  const step = steps[letter]! + (sign === "#" ? 1 : sign === "b" ? -1 : 0) + (Number(octave) - 4) * 12;
  return 440 * 2 ** (step / 12);
}
