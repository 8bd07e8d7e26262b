import { unchecked } from "client/preview/unchecked";
import type { UIName } from "client/Scripts/UI2/UIOptions";
import type { TestGame } from "../play";
import { REFUSAL } from "../wander/mishaps";
import { PLACES } from "../wander/whereabouts";
import { lookAt, type Look } from "./look";

export type Pages = readonly (readonly [name: UIName, params: unknown])[];

const SETTLED_MS = 3000;

/** The pages and popups that can be opened anew; null where only a restart brings the screen back. */
export function pagesOf({ services, scene }: TestGame): Pages | null {
  const records = services.uiManager["stack"].records.filter(({ name }) => name !== "TabRoot");
  if (scene !== "Home" || !records.length || records.some(({ name }) => PLACES.includes(name))) return null;
  return records.map(({ name, params }) => [name, params]);
}

/** What they alone show: a new day brings popups of its own. */
export function lookAtPages(game: TestGame, pages: Pages): Look {
  const names = pages.map(([name]) => name as string);
  return lookAt(game).filter(({ place, says }) =>
    place === "view" ? names.includes(says) : names.includes(place.split("/")[0]!),
  );
}

/** Closes and opens them. Gives what the server was asked meanwhile; `refused` are refused once. */
export async function reopen(game: TestGame, pages: Pages, refused: string[] = []): Promise<string[]> {
  const { uiManager } = game.services;
  for (const [name] of pages.toReversed()) {
    uiManager.close(name);
    await game.settle();
  }
  // How the week has ended is told on the home page until the player has read it.
  (await import("client/Scripts/Store/Account")).Account.setGroupRankResult(null);
  await game.closePopups();
  // Who is shown is asked for once more.
  (await import("client/Scripts/Store/UserCache")).UserCache.clear();
  const before = game.requests.length;
  for (const name of refused) game.faults.plan(name, { refuse: REFUSAL, times: 1 });
  for (const [name, params] of pages) {
    const open = () => game.finish(uiManager.open(name, unchecked(params))).catch(() => null);
    // A page may say that it did not load, and the player taps again.
    if (!(await open()) && refused.length) await open();
    await game.settle();
  }
  await game.advance(SETTLED_MS);
  game.faults.clear();
  return [...new Set(game.requests.slice(before))].filter((name) => !/Heartbeat|^\/files\//.test(name));
}
