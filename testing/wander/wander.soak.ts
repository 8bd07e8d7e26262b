import { onTestFinished, vi } from "vitest";
import { Chance } from "server/chance";
import { play, type TestGame } from "../play";
import { isLongSoak, soak } from "../soak";
import { builtViews } from "../views";
import { characterOf } from "./characters";
import { Company } from "./Company";
import { calmDown, mishaps } from "./mishaps";
import { Leftovers } from "./Leftovers";
import { Patience } from "./Patience";
import { Wanderer } from "./Wanderer";
import { isInPartyLobby, isSearching } from "./whereabouts";

/** Milliseconds after which a game that the player has left is over. */
const SETTLED_MS = 600_000;
/** A walk is so many legs of so many steps, with a rest after each. The short walk is the start of the long one. */
const [LEGS, STEPS] = [Number(process.env["LEGS"] ?? (isLongSoak ? 30 : 6)), 25];

soak(
  "a player who tries everything finds nothing dead",
  async (seed, meta) => {
    const chance = new Chance(seed);
    const { options, isFavourite } = characterOf(seed, chance);
    const game = await play(options);
    // The client logs this whenever it comes back to the foreground while no music plays.
    game.allowError("resume bgm failed:  false");
    const wanderer = new Wanderer(game, chance, isFavourite);
    const patience = new Patience(game, (fault) => wanderer.report(fault));
    const company = new Company(game, chance.fork(), (act) => wanderer.note(act));
    company.come();
    await game.arrive("greeted");
    const warn = vi.spyOn(console, "warn").mockImplementation((text: unknown) => {
      if (String(text).startsWith("The local server has no")) wanderer.report(String(text));
    });
    onTestFinished(() => warn.mockRestore());

    const leftovers = new Leftovers(game);
    await walk(game, wanderer, patience, company, chance).catch((error: Error) =>
      wanderer.report(`Stopped: ${error.stack}`),
    );
    wanderer.curiosity.forgetClosed();
    warn.mockClear();
    for (const name of await leftovers.find()) wanderer.report(`Closed, and still in memory: ${name}`);

    const views = builtViews().map(({ name }) => name);
    const [reached, missed] = [true, false].map((is) =>
      views.filter((view) => wanderer.reached.has(view) === is),
    );
    meta.walk = { seconds: wanderer.seconds, taps: wanderer.taps, reached: reached!, missed: missed! };
    const told = [...wanderer.findings].map(([finding, steps]) => [finding, ...steps].join("\n    "));
    if (told.length) throw new Error(told.join("\n"));
  },
  { seeds: 72, always: 3, timeout: 900_000 },
);

async function walk(
  game: TestGame,
  wanderer: Wanderer,
  patience: Patience,
  company: Company,
  chance: Chance,
): Promise<void> {
  for (let leg = 1; leg <= LEGS; leg++) {
    const isRough = chance.happens(0.25);
    for (let step = 0; step < STEPS; step++) {
      if (isRough && chance.happens(0.25)) {
        const [name, befall] = chance.pick(Object.entries(mishaps));
        wanderer.note(name);
        wanderer.isDisturbed = true;
        await patience.excuse(() => befall(game));
      }
      if (isSearching(game) && chance.happens(0.1)) await wanderer.reload();
      if (game.top === "Party" && isInPartyLobby(game) && chance.happens(0.1)) await wanderer.goHome();
      if (hasPopup(game) && chance.happens(0.05)) await wanderer.coverScreen();
      await wanderer.step();
    }
    calmDown(game);
    await wanderer.rest();
    if (chance.happens(0.15)) await company.pause(() => wanderer.watchOthers());
    if (chance.happens(0.02)) await wanderer.reload();
    if (leg % 6 === 0) await wanderer.goHome();
    if (leg % 18 === 0) await comeBackLater(game, wanderer, chance);
  }
}

function hasPopup({ top, services }: TestGame): boolean {
  return !!top && services.uiManager.currentRoute?.node.parent?.name === "PopupLayer";
}

/** On one of the next evenings, when the contests are open, or just before the week ends. */
async function comeBackLater(game: TestGame, wanderer: Wanderer, chance: Chance): Promise<void> {
  // A game that was left is settled before the night, which no timer of the server lives through.
  await game.advance(SETTLED_MS);
  const evening = new Date();
  const seesWeekEnd = chance.happens(0.3);
  evening.setDate(evening.getDate() + (seesWeekEnd ? 7 - evening.getDay() : chance.between(1, 3)));
  if (seesWeekEnd) evening.setHours(23, 59);
  else evening.setHours(20, 10);
  wanderer.note(`comes back on ${evening.toLocaleString()}`);
  vi.setSystemTime(evening);
  await wanderer.reload();
}
