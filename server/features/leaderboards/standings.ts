import { BOTS, isBot } from "server/bots";
import { Chance } from "server/chance";

const [FIRST_EXTRA, LAST_EXTRA] = [11_000_001, 11_999_999];

/** The residents fill the rankings: the bots, and some clan members who never come online. */
export const RESIDENTS: readonly number[] = [
  ...BOTS,
  ...Array.from({ length: 19 }, (_, i) => FIRST_EXTRA + 40 + i),
];

export function isResident(uid: number): boolean {
  return isBot(uid) || (uid >= FIRST_EXTRA && uid <= LAST_EXTRA);
}

/** From 0 to 1: how well a resident does in a week. It is the same whenever it is asked. */
export function formOf(uid: number, week: number): number {
  return new Chance(uid * 31 + week * 7919).next();
}

/** Those who have scored, the best first, with their ranks from 1. Equals keep their order. */
export function ranked<Row extends { score: number }>(rows: readonly Row[]): (Row & { rank: number })[] {
  return rows
    .filter(({ score }) => score > 0)
    .toSorted((a, b) => b.score - a.score)
    .map((row, index) => ({ ...row, rank: index + 1 }));
}
