import { dateOf, type SeasonName } from "server/features/activities/seasons";

/** Milliseconds from the real time to the season's; 0 for one that runs on any date. */
export function shiftOf(season: SeasonName | undefined): number {
  const date = dateOf(season);
  return date ? Date.parse(date) - Date.now() : 0;
}
