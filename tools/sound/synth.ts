/** One tone or one burst of noise. Frequencies in hertz, times in seconds. */
export interface Voice {
  wave?: "sine" | "triangle" | "square" | "saw" | "noise";
  /** The pitch; for noise, the brightness. */
  pitch: number;
  /** Where the pitch glides to. */
  to?: number;
  start?: number;
  length: number;
  /** Time to full volume. */
  attack?: number;
  /** How fast it fades: 0 holds the volume until the end. */
  fade?: number;
  volume?: number;
}

/** A sound as a few numbers, rendered when the bundle is built. */
export interface Sound {
  voices: Voice[];
  /** Given for music that repeats: what rings on past the end is heard at the beginning. */
  loop?: number;
}

/** What a sounds.ts exports: sounds by path, as "Sound/click". */
export type Sounds = Record<string, Sound>;

export const sampleRate = 22050;

export function sound(...voices: Voice[]): Sound {
  return { voices };
}

export function secondsOf({ voices, loop }: Sound): number {
  return loop ?? Math.max(...voices.map((voice) => (voice.start ?? 0) + voice.length));
}

export function samplesOf(recipe: Sound): Float32Array {
  const samples = new Float32Array(Math.round(secondsOf(recipe) * sampleRate));
  for (const voice of recipe.voices) mix(voice, samples);
  for (let i = 0; i < samples.length; i++) samples[i] = Math.tanh(samples[i]!);
  return samples;
}

function mix(voice: Voice, out: Float32Array): void {
  const {
    wave = "sine",
    pitch,
    to = pitch,
    start = 0,
    length,
    attack = 0.004,
    fade = 4,
    volume = 0.4,
  } = voice;
  const count = Math.round(length * sampleRate);
  const first = Math.round(start * sampleRate);
  let turn = 0;
  let seed = 1;
  let smooth = 0;
  for (let i = 0; i < count; i++) {
    const part = i / count;
    const hertz = pitch * (to / pitch) ** part;
    let value: number;
    if (wave === "noise") {
      // Always the same noise, so that the same recipe gives the same file.
      seed = (seed * 16807) % 2147483647;
      smooth += (seed / 1073741823.5 - 1 - smooth) * Math.min(1, (hertz * 2 * Math.PI) / sampleRate);
      value = smooth * 2;
    } else {
      turn = (turn + hertz / sampleRate) % 1;
      value = shapes[wave](turn);
    }
    const seconds = i / sampleRate;
    const rise = Math.min(1, seconds / attack);
    const fall = Math.min(1, (length - seconds) / 0.01);
    const place = (first + i) % out.length;
    out[place] = out[place]! + value * volume * rise * fall * Math.exp(-fade * part);
  }
}

const shapes = {
  sine: (turn: number) => Math.sin(turn * 2 * Math.PI),
  triangle: (turn: number) => 1 - 4 * Math.abs(turn - 0.5),
  square: (turn: number) => (turn < 0.5 ? 0.6 : -0.6),
  saw: (turn: number) => 1 - 2 * turn,
};
