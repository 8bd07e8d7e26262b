import type { Browser } from "playwright-core";
import { percentile, type Figure } from "./measure";
import { ScriptTime } from "./scriptTime";
import type { Staged } from "./staged/main";
import { StagedPage } from "./stagedPage";

declare const staged: Staged;

const GOAL_MS = 50;
const SHOWN = 10;
/** Pages that make the trials at once. The later rounds have the machine to themselves. */
const PAGES = 2;
/** Of so many openings of a slow view the median counts. */
const ROUNDS = 5;

/** A view, opened for the first time in a new client by the first moment that promises it. */
class View {
  /** With the loading of all but its prefab; it tells whether the view may be among the slowest. */
  private trial: { ms: number; assets: string[] } | null = null;
  /** With the assets that the trial has loaded from bundles in memory beforehand. */
  private readonly times: number[] = [];
  failure = "";

  constructor(
    readonly name: string,
    private readonly moment: { file: string; name: string },
  ) {}

  get ms(): number {
    return this.times.length ? percentile(this.times, 0.5) : (this.trial?.ms ?? 0);
  }

  get isSettled(): boolean {
    return this.times.length >= ROUNDS || !!this.failure;
  }

  async open(timer: ScriptTime): Promise<void> {
    const order = { ...this.moment, ahead: this.trial?.assets ?? [] };
    try {
      await timer.staged.reload();
      const { page } = timer.staged;
      const assets = await page.evaluate(
        ({ file, name, ahead }) => staged.timeOpening(file, name, ahead),
        order,
      );
      if (this.trial) this.times.push(timer.last);
      else this.trial = { ms: timer.last, assets };
    } catch (error) {
      this.failure = `${this.name} (${String(error).split("\n", 1)[0]})`;
    }
  }
}

/** Opens every view, and the slowest again until it is clear which they are. */
export async function slowestViews(browser: Browser, only = ""): Promise<Figure[]> {
  const newTimer = () => StagedPage.open(browser).then(ScriptTime.of);
  const timers = await Promise.all(Array.from({ length: PAGES }, newTimer));
  const views = (await timers[0]!.staged.page.evaluate(() => staged.promises()))
    .filter(({ view }) => new RegExp(only).test(view))
    .map(({ view, moment }) => new View(view, moment));
  console.log(`  Opening ${views.length} views, each in a new client …`);

  const slowest = () => views.toSorted((a, b) => b.ms - a.ms).slice(0, SHOWN);
  const untried = views.values();
  await Promise.all(
    timers.map(async (timer) => {
      for (const view of untried) await view.open(timer);
      // It has loaded over a hundred clients, and its last one still runs.
      await timer.staged.page.close();
    }),
  );
  const alone = await newTimer();
  // The views take turns, so that a slow spell of the machine does not hit all openings of one.
  const unsettled = () => slowest().filter((view) => !view.isSettled);
  for (let due = unsettled(); due.length > 0; due = unsettled())
    for (const view of due) await view.open(alone);

  const failures = views.flatMap(({ failure }) => failure || []);
  const median = percentile(
    views.map(({ ms }) => ms),
    0.5,
  );
  const opened = `${views.length - failures.length}, in the median with ${median?.toFixed(0)} ms of script`;
  return [
    {
      name: "Views opened",
      value: [opened, ...failures].join("; not "),
      goal: `all ${views.length}`,
      holds: !failures.length,
    },
    ...slowest().map(({ name, ms }) => ({
      name: `Opening ${name}`,
      value: `${ms.toFixed(0)} ms of script`,
      goal: `${GOAL_MS} ms`,
      holds: ms < GOAL_MS,
    })),
  ];
}
