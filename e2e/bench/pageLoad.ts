import type { Browser } from "playwright-core";
import { GameServer } from "server/index";
import { budget, kB } from "tools/bundles/splitting";
import { measureDownload } from "tools/dev/size";
import { buildPage } from "./built";
import { percentile, type Figure } from "./measure";
import { SlowLine } from "./slowLine";
import { visitTwice, type Visit } from "./visits";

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
      const [cold, warm] = await visitTwice({ browser, address });
      times.cold.push(cold.home);
      times.warm.push(warm.home);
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

const PHONE = { bitsPerSecond: 1_600_000, latency: 150, slowdown: 4 };
const PHONE_ROUNDS = 5;

/** The same on a phone far from the city. "phone:log" also lists what came over its line, in order. */
export async function phoneLoad(browser: Browser, only?: string): Promise<Figure[]> {
  const server = new GameServer(await buildPage("game"));
  const line = new SlowLine(new URL(await server.listen()), PHONE);
  const address = await line.listen();
  const visits: [Visit, Visit][] = [];
  try {
    for (let round = 0; round < PHONE_ROUNDS; round++) {
      const after = async () => {
        await line.quiet();
        if (only && round === 0) console.log(line.log());
        line.arrivals.length = 0;
      };
      const visit = visitTwice({ browser, address, after, slowdown: PHONE.slowdown });
      visits.push(await visit);
    }
  } finally {
    line.close();
    server.close();
  }
  const figure = (name: string, goal: number, times: number[]): Figure => ({
    name: `On a phone's line, ${name}`,
    value: `${percentile(times, 0.5)} ms; the median of ${times.join(", ")}`,
    goal: `${goal} ms`,
    holds: percentile(times, 0.5) < goal,
  });
  return [
    figure(
      "the first picture",
      2500,
      visits.map(([first]) => first.picture),
    ),
    figure(
      "a usable home page",
      7500,
      visits.map(([first]) => first.home),
    ),
    figure(
      "the home page of a second visit",
      3000,
      visits.map(([, second]) => second.home),
    ),
  ];
}
