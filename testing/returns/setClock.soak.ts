import type { TestGame } from "../play";
import { Screen } from "../Screen";
import { soak } from "../soak";
import { changes, type Look } from "./look";
import { screenAt, screenCount, seedsOf } from "./screens";

/** The moments that every `npm test` tries: a turn, an invitation and a search go on. */
const ALWAYS = ["rodUro round", "InviteJoinAlert", "Match"];
const HOUR_MS = 3_600_000;
/** Seconds after the clock was set. */
const LOOKS = [0, 1, 3, 6, 12, 20];

soak(
  "a phone whose clock is set shows what any other does, to the second",
  async (seed) => {
    const { name, open } = screenAt(seed);
    const usual = await watch(await open());
    const game = await open();
    game.setClock({ ahead: seed % 2 ? 4 * HOUR_MS : -4 * HOUR_MS });
    const findings = changes(usual, await watch(game)).map(({ place, says }) => `${place} ${says}`);
    if (findings.length) throw new Error([name, ...findings].join("\n    "));
  },
  { seeds: screenCount, always: 0, known: seedsOf(ALWAYS), timeout: 300_000 },
);

/** Texts, how much is left of rings and bars, and how often the server was asked, all at some moments. */
async function watch(game: TestGame): Promise<Look> {
  const seen: Look = [];
  let passed = 0;
  for (const seconds of LOOKS) {
    await game.advance((seconds - passed) * 1000);
    passed = seconds;
    const screen = new Screen(game.engine);
    for (const node of screen.nodes()) {
      const fill = node.get(game.engine.Sprite)?.fillRange ?? 1;
      seen.push({ place: `${seconds} s: ${node.path}`, says: `"${screen.textOf(node)}" ${fill.toFixed(2)}` });
    }
    seen.push({ place: `${seconds} s:`, says: `${game.requests.length} requests` });
  }
  return seen;
}
