import { leaveApp } from "../disturb";
import type { TestGame } from "../play";
import { Screen } from "../Screen";
import { soak } from "../soak";
import { tellsOfMishap } from "../wander/mishaps";
import { changes, livelyPlaces, type Look } from "./look";
import { buttonsOf, losses, press, refuseCommands } from "./lostAnswers";
import { lookAtPages, pagesOf, reopen, type Pages } from "./reopen";
import { isStill, screenAt, screenCount, seedsOf } from "./screens";

/** The screens that every `npm test` tries. */
const ALWAYS = ["MoneyReward", "LevelReward"];
/** Who can pay for nothing finds no fault. */
const RICH = { coin: 500_000, diamond: 5000, team_coin: 5000 };
/** Milliseconds after which a screen has caught up. */
const CAUGHT_UP = 30_000;

type Open = () => Promise<TestGame>;

soak(
  "a button whose answer was lost takes nothing twice, and the screen soon shows what it has done",
  async (seed) => {
    // Seeds above the number of screens begin anew with the first, and lose each button's answer in another way.
    const [round, screen] = [Math.floor((seed - 1) / screenCount), ((seed - 1) % screenCount) + 1];
    const { name, open: openFor } = screenAt(screen);
    const open = () => openFor({ purse: RICH });
    const pages = pagesOf(await open());
    const commands = pages ? await commandsOn(pages, open) : [];
    const lively = pages && commands.length ? await placesThatDiffer(pages, await open()) : null;
    if (!pages || !lively) return;
    const findings: string[] = [];
    for (const [index, button] of commands.entries()) {
      const loss = Object.keys(losses)[(screen + round + index) % Object.keys(losses).length]!;
      const game = await open();
      game.allowError(/^http\.error|cannot be reached/);
      // A moment may have set things at the server behind the client's back.
      await game.finish(game.services.account.refreshBalances());
      const lines = await tapTwice(game, button, loss);
      lines.push(...(await whatIsStale(game, pages, lively)), ...wrongPurse(game));
      if (lines.length) findings.push([`The answer to ${button} ${loss}:`, ...lines].join("\n      "));
      for (const error of game.surprises) if (tellsOfMishap(error)) game.allowError(error);
    }
    if (findings.length) throw new Error([name, ...findings].join("\n    "));
  },
  { seeds: screenCount, always: 0, known: seedsOf(ALWAYS), timeout: 300_000 },
);

/** The buttons that change something at the server, found out by tapping each while it refuses to. */
async function commandsOn(pages: Pages, open: Open): Promise<string[]> {
  const found: string[] = [];
  let game = await open();
  const buttons = buttonsOf(game);
  let refused: string[] | null = null;
  for (const button of buttons) {
    if (!refused) {
      game.allowError(/./);
      refused = await refuseCommands(game);
    }
    const before = refused.length;
    await press(game, button);
    if (refused.length > before) found.push(button);
    if (await leaveOnly(game, pages)) continue;
    game = await open();
    refused = null;
  }
  return found;
}

/** Where something changes by itself or by the player's choice, or is another one each time; null on a screen that does not stay. */
async function placesThatDiffer(pages: Pages, game: TestGame): Promise<Set<string> | null> {
  const lively = await livelyPlaces(game, CAUGHT_UP / 1000);
  if (!isStill(game, lively)) return null;
  const chosen = await lookFromTop(game, pages);
  const fresh = await lookAnew(game, pages);
  for (const { place } of [...changes(chosen, fresh), ...changes(fresh, await lookAnew(game, pages))])
    lively.add(place);
  return lively;
}

async function tapTwice(game: TestGame, button: string, loss: string): Promise<string[]> {
  const { befall, wait } = losses[loss]!;
  befall(game);
  await press(game, button);
  await game.advance(wait);
  const left = purse(game);
  await press(game, button);
  return purse(game).some((amount, at) => amount < left[at]!) ? ["- paid a second time"] : [];
}

async function whatIsStale(game: TestGame, pages: Pages, lively: Set<string>): Promise<string[]> {
  await game.advance(CAUGHT_UP);
  if (!(await leaveOnly(game, pages))) return [];
  const shown = await lookFromTop(game, pages);
  const fresh = await lookAnew(game, pages);
  return pages.flatMap(([page]) => {
    const [before, after] = [shown, fresh].map((look) =>
      look.filter(({ place }) => place.split("/")[0] === page),
    );
    if (!isSameTab(before!, after!)) return [];
    return changes(before!, after!).flatMap(({ place, says }) => (lively.has(place) ? [] : says));
  });
}

/** A page that is opened anew may begin with another tab than the one to which a command has led. */
function isSameTab(shown: Look, fresh: Look): boolean {
  const places = new Set(shown.map(({ place }) => place));
  return fresh.filter(({ place }) => places.has(place)).length >= fresh.length / 2;
}

/** Closes what has opened above the pages; false if one of them has gone. */
async function leaveOnly(game: TestGame, pages: Pages): Promise<boolean> {
  const { uiManager } = game.services;
  const wanted = pages.map(([name]) => name);
  for (const { name } of uiManager["stack"].records.toReversed()) {
    if (name === "TabRoot" || wanted.includes(name)) continue;
    uiManager.close(name);
    await game.settle();
  }
  return game.scene === "Home" && wanted.every((name) => uiManager.getUI(name));
}

/** The way to a button may have scrolled its page. */
async function lookFromTop(game: TestGame, pages: Pages): Promise<Look> {
  for (const node of new Screen(game.engine).nodes())
    node.get(game.engine.ScrollView)?.scrollTo({ x: 0, y: 0 });
  await game.settle();
  return lookAtPages(game, pages);
}

/** What a popup was opened with is out of date: it learns the news as after a return to the app. */
async function lookAnew(game: TestGame, pages: Pages): Promise<Look> {
  await reopen(game, pages);
  await leaveApp(game, 1);
  await game.advance(4000);
  return lookFromTop(game, pages);
}

function wrongPurse(game: TestGame): string[] {
  const [shown, kept] = [purse({ me: game.services.account.getUserInfo() }), purse(game)].map(String);
  return shown === kept ? [] : [`- the purse shows ${shown}, and the server has ${kept}`];
}

function purse({ me }: { me: Partial<TestGame["me"]> }): number[] {
  return [me.coin!, me.diamond!, me.team_coin!];
}
