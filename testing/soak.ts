import { describe, test, type TaskMeta } from "vitest";

export interface SoakOptions {
  /** How many seeds `npm run soak` tries. */
  seeds?: number;
  /** How many of them every `npm test` tries. */
  always?: number;
  /** Seeds that once found a fault: always tried. */
  known?: number[];
  /** Milliseconds of real time for one seed, where the usual limit is too short. */
  timeout?: number;
}

declare module "vitest" {
  interface TaskMeta {
    /** Of a run that walks through the client: `npm run soak` sums them up over all seeds. */
    walk?: { seconds: number; taps: number; reached: string[]; missed: string[] };
    /** What must occur in some seed of a file's soak, and what has in this one. `npm run soak` checks the sum. */
    cases?: { wanted: string[]; met: string[] };
  }
}

/** True under `npm run soak`, where a run may take longer than in `npm test`. */
export const isLongSoak = !!process.env["SOAK_SHARE"];

/**
 * For a file `*.soak.ts`: one test for each seed, from 1 on. All chance in `run` must come from the seed, so that
 * `npm run soak -- <file> --seed 17` shows a failure again.
 */
export function soak(
  name: string,
  run: (seed: number, meta: TaskMeta) => unknown,
  options: SoakOptions = {},
): void {
  const seeds = seedsToTry(options);
  describe(name, () => {
    if (!seeds.length) test.skip("no seed in this share");
    for (const seed of seeds)
      test(`seed ${seed}`, async ({ task }) => void (await run(seed, task.meta)), options.timeout);
  });
}

/**
 * `tools/soak.mjs` sets the variables. `SOAK_SHARE` is "2/8" for the second of eight processes; `SOAK_SEEDS` is "300",
 * or "301-400" for fresh ones.
 */
function seedsToTry({ seeds = 200, always = 3, known = [] }: SoakOptions): number[] {
  const { SOAK_SEED, SOAK_SEEDS, SOAK_SHARE } = process.env;
  if (SOAK_SEED) return [Number(SOAK_SEED)];
  const wanted = SOAK_SHARE ? SOAK_SEEDS || String(seeds) : String(always);
  const [last = 0, first = 1] = wanted.split("-").map(Number).toReversed();
  const all = new Set([...Array.from({ length: last - first + 1 }, (_, index) => first + index), ...known]);
  const [share = 1, shares = 1] = SOAK_SHARE?.split("/").map(Number) ?? [];
  return [...all].filter((_, index) => index % shares === share - 1);
}
