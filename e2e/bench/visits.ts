import type { Browser } from "playwright-core";
import { GamePage } from "../gamePage";

/** Milliseconds from the navigation until the first scene is painted, and until the home tab is and takes touches. */
export interface Visit {
  picture: number;
  home: number;
}

export interface Device {
  browser: Browser;
  address: string;
  /** How many times slower than here its processor is. */
  slowdown?: number;
  /** Runs after each visit, while its page is still open. */
  after?(): Promise<unknown>;
}

/** Opens the game on a device that has never seen it, and once more on the same. */
export async function visitTwice({ browser, address, slowdown = 1, after }: Device): Promise<[Visit, Visit]> {
  const game = await GamePage.open(browser, "about:blank", { patience: 60_000 });
  const processor = await game.page.context().newCDPSession(game.page);
  await processor.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  await game.page.addInitScript(noteVisit);
  const visit = async () => {
    await game.page.goto(address, { waitUntil: "commit" });
    const seen = await game.until(() => game.page.evaluate<Visit>("window.visit"), "home");
    await game.disappears("Transition");
    await after?.();
    await game.page.goto("about:blank");
    return seen;
  };
  const visits: [Visit, Visit] = [await visit(), await visit()];
  await game.page.close();
  return visits;
}

/** Runs in the page. */
function noteVisit(): void {
  const page = globalThis as { client?: { place(path: string): object | null }; visit?: Visit };
  let picture = 0;
  // The game's own callback for a frame comes after this one, and paints.
  const now = () => new Promise<number>((tell) => setTimeout(() => tell(Math.round(performance.now()))));
  const look = async () => {
    const { client } = page;
    if (!picture && client?.place("Canvas/fox")) picture = await now();
    if (!client?.place("Canvas/BaseLayer/TabRoot/TabContent/Home") || client.place("Transition/shield"))
      requestAnimationFrame(() => void look());
    else page.visit = { picture, home: await now() };
  };
  void look();
}
