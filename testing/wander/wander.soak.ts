import { onTestFinished, vi } from "vitest";
import { Chance } from "server/chance";
import { seasons, type SeasonName } from "server/features/activities/seasons";
import { scriptedAds } from "../ads";
import { play, type PlayOptions } from "../play";
import { isLongSoak, soak } from "../soak";
import { builtViews } from "../views";
import { calmDown, mishaps } from "./mishaps";
import { Wanderer } from "./Wanderer";

/** A walk is so many legs of so many steps, with a rest after each. The short walk is the start of the long one. */
const [LEGS, STEPS] = [Number(process.env["LEGS"] ?? (isLongSoak ? 60 : 6)), 25];
const SEASONS = [undefined, ...(Object.keys(seasons) as SeasonName[])];
/** A clan's captain, a newcomer, a player without a clan and a married one. */
const PLAYERS = [10_000_001, 30_000_001, 10_000_004, 10_000_005];

/** 36 seeds in a row bring every player into every season. */
function optionsOf(seed: number, chance: Chance): PlayOptions {
  const purse = chance.pick([{}, {}, { coin: 5_000_000, diamond: 200_000 }]);
  return {
    seed,
    uid: PLAYERS[(seed - 1) % PLAYERS.length],
    season: SEASONS[(seed - 1) % SEASONS.length],
    latency: chance.pick([0, 30, 120]),
    host: chance.happens(0.25) ? scriptedAds().host : undefined,
    isCheckInDue: true,
    upTo: "greeted",
    prepare: (world, { uid }) => world.players.set(uid, purse),
  };
}

soak(
  "a player who tries everything finds nothing dead",
  async (seed, meta) => {
    const chance = new Chance(seed);
    const game = await play(optionsOf(seed, chance));
    // The client logs this whenever it comes back to the foreground while no music plays.
    game.allowError("resume bgm failed:  false");
    const wanderer = new Wanderer(game, chance);
    const warn = vi.spyOn(console, "warn").mockImplementation((text: unknown) => {
      if (String(text).startsWith("The local server has no")) wanderer.report(String(text));
    });
    onTestFinished(() => warn.mockRestore());

    for (let leg = 1; leg <= LEGS; leg++) {
      const isRough = chance.happens(0.35);
      for (let step = 0; step < STEPS; step++) {
        if (isRough && chance.happens(0.25)) {
          const [name, befall] = chance.pick(Object.entries(mishaps));
          wanderer.note(name);
          wanderer.isDisturbed = true;
          await befall(game);
        }
        await wanderer.step();
      }
      calmDown(game);
      await wanderer.rest();
      if (chance.happens(0.04)) await wanderer.reload();
      if (leg % 4 === 0) await wanderer.goHome();
    }

    const views = builtViews().map(({ name }) => name);
    const isReached = (view: string) => wanderer.reached.has(view);
    meta.views = { reached: views.filter(isReached), missed: views.filter((view) => !isReached(view)) };
    const told = [...wanderer.findings].map(([finding, steps]) => [finding, ...steps].join("\n    "));
    if (told.length) throw new Error(told.join("\n"));
  },
  { seeds: 72, always: 3, timeout: 900_000 },
);
