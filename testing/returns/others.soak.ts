import { Chance } from "server/chance";
import { Refusal } from "server/feature";
import { Friends } from "server/features/friends/friends";
import type { TestGame } from "../play";
import { soak } from "../soak";
import { tiesTo } from "../wander/ties";
import { changes, livelyPlaces } from "./look";
import { lookAtPages, pagesOf, reopen, type Pages } from "./reopen";
import { isStill, screenAt, screenCount, seedsOf } from "./screens";

/** The screens that every `npm test` tries. */
const ALWAYS = ["LoverHome"];
const FRIENDS = [10_000_002, 10_000_003];
const DEEDS = 20;
const HALF_A_MINUTE = 30_000;

soak(
  "what others do shows within half a minute on whatever page is open",
  async (seed) => {
    const { name, open } = screenAt(((seed - 1) % screenCount) + 1);
    const calm = await open();
    const pages = pagesOf(calm);
    if (!pages) return;
    const lively = await livelyPlaces(calm, HALF_A_MINUTE / 1000);
    if (!isStill(calm, lively)) return;
    for (const place of await placesThatDiffer(calm, pages)) lively.add(place);

    const game = await open();
    // On the tab that it opens with.
    await reopen(game, pages);
    const done = await letOthersAct(game, new Chance(seed));
    await game.advance(HALF_A_MINUTE);
    const left = pagesOf(game) ?? [];
    const seen = lookAtPages(game, left);
    await reopen(game, left);
    const stale = changes(seen, lookAtPages(game, left)).filter(({ place }) => !lively.has(place));
    if (stale.length)
      throw new Error(
        [name, ...done, ...stale.map(({ place, says }) => `${says} (${place})`)].join("\n    "),
      );
  },
  { seeds: screenCount, always: 0, known: seedsOf(ALWAYS), timeout: 300_000 },
);

/** Some screens are another one each time, and an opened one may have been led to another tab. */
async function placesThatDiffer(game: TestGame, pages: Pages): Promise<string[]> {
  const looks = [lookAtPages(game, pages)];
  for (let opened = 0; opened < 2; opened++) {
    await reopen(game, pages);
    looks.push(lookAtPages(game, pages));
  }
  return looks.slice(1).flatMap((look, at) => changes(looks[at]!, look).map(({ place }) => place));
}

async function letOthersAct(game: TestGame, chance: Chance): Promise<string[]> {
  const { world, uid } = game;
  const done: string[] = [];
  const friends = [];
  for (const friend of FRIENDS.filter((one) => one !== uid)) {
    friends.push(await game.other(friend));
    if (chance.happens(0.7)) world.part(Friends).join(uid, friend);
  }
  for (let deed = 0; deed < DEEDS; deed++) {
    const friend = chance.pick(friends);
    const [name, act] = chance.pick(Object.entries(tiesTo(world, uid, friend.uid)));
    try {
      await act(friend);
      done.push(`${friend.uid} ${name}`);
    } catch (error) {
      if (!(error instanceof Refusal)) throw error;
    }
  }
  return done;
}
