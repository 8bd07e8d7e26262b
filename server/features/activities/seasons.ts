export interface Season {
  /** Its length. */
  days: number;
  /** For activities with dates in their pages: its first day and the moment at which it is joined, in local time. */
  dates?: { first: string; now: string };
}

/** The server runs one at a time. An activity names its own; a season without dates begins on any day. */
export const seasons = {
  may: { days: 14 },
  summer: { days: 62, dates: { first: "2025-07-01T00:00", now: "2025-07-09T15:00" } },
  qixi: { days: 14 },
  national: { days: 11, dates: { first: "2025-09-28T00:00", now: "2025-10-01T15:00" } },
  halloween: { days: 14 },
  winter: { days: 14 },
  newYear: { days: 19, dates: { first: "2025-12-17T00:00", now: "2025-12-20T15:00" } },
  lunarYear: { days: 18, dates: { first: "2026-02-14T00:00", now: "2026-02-16T15:00" } },
} satisfies Record<string, Season>;

export type SeasonName = keyof typeof seasons;

/** Of `npm start`. Tests and moments have no season unless they name one. */
export const DEFAULT_SEASON: SeasonName = "qixi";

export function isSeason(name: string): name is SeasonName {
  return Object.hasOwn(seasons, name);
}

/** The moment that server and client must believe it is, where the season asks for one. */
export function dateOf(name: SeasonName | undefined): string | undefined {
  const season: Season | undefined = name && seasons[name];
  return season?.dates?.now;
}
