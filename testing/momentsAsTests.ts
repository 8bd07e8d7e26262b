import { expect, test } from "vitest";
import type { Moments } from "./moments";
import { perform } from "./perform";
import { play } from "./play";

// This runs ahead of each `*.moments.ts` and makes it a test file: the runner picks and spreads them like any other.
const { default: moments } = (await import(expect.getState().testPath!)) as { default: Moments };

for (const [name, moment] of Object.entries(moments)) {
  test(name, async () => perform(await play(moment), name, moment));
}
