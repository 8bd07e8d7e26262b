import type { Chance } from "server/chance";
import { Refusal } from "server/feature";
import { Friends } from "server/features/friends/friends";
import { Rooms } from "server/features/party/rooms";
import { LOOKED_AGAIN_MS, type TestGame } from "../play";
import { tiesTo } from "../wander/ties";
import { isAwayFromLobby, isPlaying } from "../wander/whereabouts";
import { changes, livelyPlaces, type Look } from "./look";
import { lookAtPages, pagesOf, reopen, type Pages } from "./reopen";

const FRIENDS = [10_000_002, 10_000_003];
const DEEDS = 20;

/**
 * Others do this and that while the pages are open. Gives what they show later and what pages that are
 * opened anew do not, or the reverse, after the deeds that have led to it.
 */
export async function staleAmongOthers(game: TestGame, chance: Chance): Promise<string[]> {
  const pages = pagesOf(game);
  // A game goes on meanwhile, and a search leads to one.
  if (!pages || isPlaying(game) || isAwayFromLobby(game)) return [];
  // On the tab that they open with. Some are another one each time.
  await reopen(game, pages);
  const first = readPages(game, pages);
  await reopen(game, pages);
  const varying = changes(first, readPages(game, pages)).map(({ place }) => place);
  const lively = new Set([...varying, ...(await livelyPlaces(game, LOOKED_AGAIN_MS / 1000))]);
  if (lively.has("view")) return [];
  const deeds = await letOthersAct(game, chance);
  // What the bots of a party room do in the last seconds may show later.
  const { world } = game;
  const rooms = world.part(Rooms);
  const { isLively } = rooms;
  rooms.isLively = false;
  const { today } = world.calendar;
  await game.advance(LOOKED_AGAIN_MS);
  // The server also pays at midnight.
  if (world.calendar.today !== today) await game.advance(LOOKED_AGAIN_MS);
  const left = pagesOf(game) ?? [];
  const [seen, { top }] = [readPages(game, left), game];
  await reopen(game, left);
  rooms.isLively = isLively;
  // A page that lies below another one closes only when it is seen again.
  if (game.top === top) lively.add("view");
  const stale = changes(seen, readPages(game, left)).filter(({ place }) => !lively.has(place));
  return stale.length ? [...deeds, ...stale.map(({ place, says }) => `${says} (${place})`)] : [];
}

/**
 * A chat that has grown is scrolled further than one that opens with its last lines, and a form may open with a name
 * that it has drawn by lot, so neither counts.
 */
export function readPages(game: TestGame, pages: Pages): Look {
  return lookAtPages(game, pages).filter(
    ({ place, isText, isInput }) => (isText && !isInput) || place === "view",
  );
}

async function letOthersAct(game: TestGame, chance: Chance): Promise<string[]> {
  const { world, uid } = game;
  const done: string[] = [];
  const actors = [];
  for (const actor of new Set([...FRIENDS, uid])) {
    actors.push(await game.other(actor));
    if (actor !== uid && chance.happens(0.7)) world.part(Friends).join(uid, actor);
  }
  for (let deed = 0; deed < DEEDS; deed++) {
    const actor = chance.pick(actors);
    const [name, act] = chance.pick(Object.entries(tiesTo(world, uid, actor.uid)));
    try {
      await act(actor);
      done.push(`${actor.uid} ${name}`);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }
  // The other device must not keep the player online when this one is cut off.
  actors.find((actor) => actor.uid === uid)!.disconnect();
  return done;
}
