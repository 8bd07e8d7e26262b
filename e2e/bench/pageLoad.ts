import type { Browser } from "playwright-core";
import { GameServer } from "server/index";
import { budget, kB } from "tools/bundles/splitting";
import { measureDownload } from "tools/dev/size";
import { GamePage } from "../gamePage";
import { buildPage } from "./built";
import { percentile, type Figure } from "./measure";

const ROUNDS = 9;
/** In milliseconds. */
const GOALS = { cold: 3000, warm: 1500 };
/** The loading bar's run to its end, counted from the start of the frame in which the home scene has loaded. */
const BAR_MS = 1000;

/** The production build's way to the home page: on a device that has never seen it, and once more on the same. */
export async function pageLoad(browser: Browser): Promise<Figure[]> {
  const built = await buildPage("game");
  const server = new GameServer(built);
  const address = await server.listen();
  const times = { cold: [] as number[], warm: [] as number[] };
  try {
    for (let round = 0; round < ROUNDS; round++) {
      const game = await GamePage.open(browser, "about:blank", { patience: 60_000 });
      await game.page.addInitScript(noteTimeToHome);
      for (const kind of ["cold", "warm"] as const) {
        await game.page.goto(address);
        times[kind].push(await game.until(() => game.page.evaluate<number>("window.timeToHome"), "home"));
        await game.disappears("Transition");
        await game.page.goto("about:blank");
      }
      await game.page.close();
    }
  } finally {
    server.close();
  }
  const load = (kind: keyof typeof GOALS): Figure => ({
    name: `Page load to a usable home page, ${kind}`,
    value: `${percentile(times[kind], 0.5)} ms, up to ${BAR_MS} of them the bar's last run; the median of ${times[kind].join(", ")}`,
    goal: `${GOALS[kind]} ms`,
    holds: percentile(times[kind], 0.5) < GOALS[kind],
  });
  const { script, all, fits } = await measureDownload(built);
  const download: Figure = {
    name: "Download until then, compressed",
    value: `${kB(script)} of script, ${kB(all)} in all`,
    goal: `${kB(budget.script)}, ${kB(budget.all)}`,
    holds: fits,
  };
  return [load("cold"), load("warm"), download];
}

/** Runs in the page. Notes the milliseconds from the navigation until the home tab is painted and takes touches. */
function noteTimeToHome(): void {
  const page = globalThis as { client?: { place(path: string): object | null }; timeToHome?: number };
  const look = () => {
    const { client } = page;
    if (!client?.place("Canvas/BaseLayer/TabRoot/TabContent/Home") || client.place("Transition/shield"))
      requestAnimationFrame(look);
    // The game's own callback for this frame comes later, and paints.
    else setTimeout(() => (page.timeToHome = Math.round(performance.now())));
  };
  look();
}
