import type { Browser } from "playwright-core";
import { launchBrowser } from "tools/dev/browser";
import { startPage } from "tools/dev/page";
import { GamePage } from "../gamePage";
import { catTable } from "./catTable";
import { classicTable } from "./classicTable";
import { diziViveBoard } from "./diziViveBoard";
import { fullRoom } from "./fullRoom";
import { tenGames } from "./leftovers";
import type { Figure } from "./measure";
import { slowestViews } from "./openings";
import { packageLoad } from "./packageLoad";
import { pageLoad, phoneLoad } from "./pageLoad";
import { rodUroTable } from "./rodUroTable";

/** `only` is what follows a colon on the command line. */
type Measure = (browser: Browser, only?: string) => Promise<Figure | Figure[]>;

let sources: Promise<string> | undefined;

/** For what reaches into the client's modules: the page as `npm start` serves it. */
function fromSources(measure: (browser: Browser, address: string) => ReturnType<Measure>): Measure {
  return async (browser) => measure(browser, await (sources ??= startPage({ frozen: true })));
}

const measures: Record<string, Measure> = {
  load: pageLoad,
  phone: phoneLoad,
  package: packageLoad,
  views: slowestViews,
  leftovers: tenGames,
  engine: fromSources(engineAlone),
  room: fromSources(fullRoom),
  classic: fromSources(classicTable),
  diziVive: fromSources(diziViveBoard),
  duverIzu: fromSources(catTable),
  rodUro: fromSources(rodUroTable),
};

const HELP = `npm run bench -- [${Object.keys(measures).join("] [")}]
Without a name it measures all. "views:Shop|^Club" takes only the views whose names match, "phone:log" lists what came
over the line.`;

/** Prints the figures of the named measures as they come. Answers whether every goal holds. */
export async function bench(names: string[]): Promise<boolean> {
  const wanted = (names.length ? names : Object.keys(measures)).map((word) => word.split(":"));
  if (wanted.some(([name]) => !Object.hasOwn(measures, name!))) {
    console.log(HELP);
    return names.includes("--help");
  }
  const browser = await launchBrowser();
  let allHold = true;
  for (const [name, only] of wanted) {
    try {
      for (const figure of [await measures[name!]!(browser, only)].flat()) {
        console.log(`${figure.holds ? "✓" : "✗"} ${figure.name}: ${figure.value} (goal: ${figure.goal})`);
        allHold &&= figure.holds;
      }
    } catch (error) {
      console.log(`✗ ${name} was not measured: ${error instanceof Error ? error.message : error}`);
      allHold = false;
    }
    // A game that is left running would take its time from the next measure.
    await Promise.all(browser.contexts().map((context) => context.close()));
  }
  await browser.close();
  return allHold;
}

/** The page puts its figures into `bench` when it is done. */
async function engineAlone(browser: Browser, address: string): Promise<Figure[]> {
  const game = await GamePage.open(browser, `${address}e2e/bench/index.html`, { patience: 180_000 });
  return game.until(() => game.page.evaluate<Figure[] | undefined>("window.bench"), "the results");
}
