/*
 * Lists two seasonal activities with the factory that makes each player's entrant; the winter one
 * also gives prizes by rank when it ends.
 */
import type { Activity } from "server/features/activities/mechanics";
import { rankPrizes } from "server/features/teamUps/rankPrizes";
import { LunarYearBoard } from "./lunarYear";
import { WinterAdventure } from "./winter";

export const activities: Activity[] = [
  {
    id: 40,
    name: "冬日奇遇",
    season: "winter",
    join: (entry) => new WinterAdventure(entry),
    end: rankPrizes(40),
  },
  { id: 51, name: "特别企划", season: "lunarYear", join: (entry) => new LunarYearBoard(entry) },
];
