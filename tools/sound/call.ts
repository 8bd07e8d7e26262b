import { sound, type Sound, type Voice } from "./synth";

export interface Throat {
  wave: NonNullable<Voice["wave"]>;
  /** In hertz. */
  pitch: number;
  /** Seconds of one syllable. */
  pace: number;
}

/** An animal's call to a melody in semitones. Every syllable rises and falls, and the last one is drawn out. */
export function call({ wave, pitch: key, pace }: Throat, melody: number[]): Sound {
  const syllables = melody.flatMap((semitones, index): Voice[] => {
    const pitch = key * 2 ** (semitones / 12);
    const [start, rise] = [index * pace, pace * 0.4];
    const fall = pace * (index === melody.length - 1 ? 2 : 0.5);
    return [
      { wave, pitch: pitch * 0.8, to: pitch, start, length: rise, attack: 0.02, fade: 0 },
      { wave, pitch, to: pitch * 0.82, start: start + rise, length: fall, fade: 2 },
    ];
  });
  return sound(...syllables);
}
