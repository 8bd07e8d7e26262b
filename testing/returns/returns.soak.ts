import { vi } from "vitest";
import { leaveApp } from "../disturb";
import type { PhoneClock } from "../phoneDate";
import type { TestGame } from "../play";
import { soak } from "../soak";
import { tellsOfMishap } from "../wander/mishaps";
import { misplacements } from "../wander/whereabouts";
import { disturbances } from "./disturbances";
import { changes, livelyPlaces, lookAt, movements, type Look } from "./look";
import { lookAtPages, pagesOf, reopen, type Pages } from "./reopen";
import { isStill, screenAt, screenCount, seedsOf } from "./screens";

/** The moments that every `npm test` tries. */
const ALWAYS = ["Store dress", "MoneyReward", "FriendApplyAlert"];
const SUNDAY = 0;
const midnight = (now: Date, days: number) => new Date(now).setHours(24 * days, 0, 0, 0);
/** When the clock next changes what is shown, in the order in which they are passed. */
const TURNS: Record<string, (now: Date) => number> = {
  "the start of the contests": (now) => new Date(now).setHours(20, 0, 0, 0),
  "the end of the contests": (now) => new Date(now).setHours(23, 0, 0, 0),
  "the end of the week": (now) => midnight(now, ((7 - now.getDay()) % 7) + 1),
  "the end of the month": (now) => new Date(now.getFullYear(), now.getMonth() + 1).getTime(),
};
/** Nothing may look different on a phone that is fast and far away, where it is the next day already. */
const ELSEWHERE: PhoneClock = { ahead: 7_380_000, zone: 10 };
/** Seconds that all disturbances take together, and in which a line makes way for the next. */
const [DISTURBED, BRIEFLY] = [240, 15];
/** Milliseconds after which a screen has caught up: at once, after some refusals, and with the new day, within a minute. */
const [SOON, RETRIED, OVERNIGHT] = [5000, 30_000, 90_000];

type Report = (when: string, differences: Look) => void;

soak(
  "a screen shows what a fresh one does, whatever came between",
  async (seed) => {
    const { name, open } = screenAt(seed);
    const atHome = await open();
    const usual = atHome.texts();
    const lively = await livelyPlaces(atHome, DISTURBED);
    const game = await open({ phone: ELSEWHERE });
    const hasRest = isStill(game, lively);
    const strange = game.texts().filter((text) => !usual.includes(text));
    const findings = strange.map((text) => `On a phone with another clock: "${text}"`);
    const report: Report = (when, differences) => {
      const lines = new Set(differences.filter(({ place }) => !lively.has(place)).map(({ says }) => says));
      if (lines.size) findings.push([`After ${when}:`, ...lines].join("\n      "));
    };
    for (const [disturbance, disturb] of Object.entries(disturbances)) {
      const before = lookAt(game);
      await disturb(game);
      await game.advance(SOON);
      if (hasRest) report(disturbance, movements(before, lookAt(game)));
    }
    findings.push(...misplacements(game));
    const pages = hasRest && pagesOf(game);
    if (pages) await openAnew(game, pages, lively, report);
    if (findings.length) throw new Error([name, ...findings].join("\n    "));
  },
  { seeds: screenCount, always: 0, known: seedsOf(ALWAYS), timeout: 300_000 },
);

/** Over midnight, and with its first answers refused. */
async function openAnew(game: TestGame, pages: Pages, lively: Set<string>, report: Report): Promise<void> {
  const look = () => lookAtPages(game, pages);
  /** What a popup was opened with is out of date: it learns the news as after a return to the app. */
  const renewed = async () => {
    await leaveApp(game, 1);
    await game.advance(SOON);
    return look();
  };
  const { calendar } = game.world;
  // A season has a date of its own, and a moment may have brought the player some days on.
  const setClock = (ms: number) => void vi.setSystemTime(Date.now() + ms - calendar.now);
  const evening = new Date(calendar.now);
  // A new week has popups of its own, which come when the home page is on top.
  if (evening.getDay() === SUNDAY) evening.setDate(evening.getDate() + 1);
  setClock(evening.setHours(23, 59, 0));
  await reopen(game, pages);
  const first = look();
  const asked = await reopen(game, pages);
  // Some differ each time, as a drawn card does.
  for (const { place } of changes(first, look())) lively.add(place);

  // What the server pays by itself is noticed within minutes.
  const noticePay = () => game.finish(game.services.account.refreshBalances());
  await game.advance(new Date(calendar.now).setHours(24, 0, 0) - calendar.now + OVERNIGHT);
  await noticePay();
  const overnight = look();
  await reopen(game, pages);
  // An activity may have ended.
  if (!pages.every(([name]) => game.services.uiManager.getUI(name))) return;
  const opened = look();
  const fresh = await renewed();
  report("midnight", changes(overnight, fresh));
  // From here on a popup may go on showing what it is opened with, which is yesterday's.
  for (const { place } of changes(opened, fresh)) lively.add(place);

  await reopen(game, pages, asked);
  await game.advance(RETRIED);
  report("refusals", changes(look(), fresh));
  for (const [name, next] of Object.entries(TURNS)) {
    setClock(next(new Date(calendar.now)) - 60_000);
    await reopen(game, pages);
    await game.advance(60_000 + OVERNIGHT);
    await noticePay();
    const before = look();
    await reopen(game, pages);
    if (!pages.every(([page]) => game.services.uiManager.getUI(page))) break;
    // A page may have begun to tell one thing after the other.
    for (const place of await livelyPlaces(game, BRIEFLY)) lively.add(place);
    report(name, changes(before, await renewed()));
  }
  for (const error of game.surprises) if (tellsOfMishap(error)) game.allowError(error);
}
