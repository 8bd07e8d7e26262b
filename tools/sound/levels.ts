import { sampleRate, samplesOf, secondsOf, type Sound } from "./synth";

/** Loudness in decibels below full scale. Music lies under the softest effect, so that a tap is heard over it. */
export const LEVELS = { background: -27, soft: -23, normal: -18, loud: -12 };

export type Level = keyof typeof LEVELS;

/** A sound that says how loud it is among the others. */
export interface Mixed extends Sound {
  level?: Level;
}

/** Seconds over which the ear sums up a sound. A shorter one is a tap. */
const WINDOW = 0.1;
const TAP_SECONDS = 0.2;
/** The highest sample as a fraction of full scale. The rest is room for a second sound. */
const HIGHEST_PEAK = 0.85;
/** Below this many hertz a phone's speaker fades, by 12 decibels an octave. */
const LOWEST_PITCH = 400;

export function atLevel(level: Level, sound: Sound): Mixed {
  return { ...sound, level };
}

/** Without a level of its own, what repeats is background, a tap is soft, and the rest is normal. */
export function levelOf(sound: Mixed): Level {
  const usual = secondsOf(sound) <= TAP_SECONDS ? "soft" : "normal";
  return sound.level ?? (sound.loop ? "background" : usual);
}

/** At its level, unless all that it has is too low for a phone's speaker. */
export function mixedSamplesOf(sound: Mixed): Float32Array {
  const samples = samplesOf(sound);
  const target = LEVELS[levelOf(sound)];
  const gain = Math.min(10 ** ((target - loudnessOf(samples)) / 20), HIGHEST_PEAK / peakOf(samples));
  return samples.map((sample) => sample * gain);
}

/** Of the loudest moment as a phone plays it, in decibels below full scale. */
export function loudnessOf(samples: Float32Array): number {
  const energies = withoutBass(withoutBass(samples)).map((sample) => sample ** 2);
  const window = Math.min(samples.length, WINDOW * sampleRate);
  let [sum, most] = [0, 0];
  energies.forEach((energy, i) => (most = Math.max(most, (sum += energy - (energies[i - window] ?? 0)))));
  return 10 * Math.log10(most / window);
}

/** Takes 6 decibels an octave. */
function withoutBass(samples: Float32Array): Float32Array {
  const keep = 1 / (1 + (2 * Math.PI * LOWEST_PITCH) / sampleRate);
  let heard = 0;
  return samples.map((sample, i) => (heard = keep * (heard + sample - (samples[i - 1] ?? 0))));
}

export function peakOf(samples: Float32Array): number {
  return samples.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);
}
