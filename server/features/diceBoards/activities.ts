import { Programme, type Activity } from "server/features/activities/mechanics";
import { LunarYearBoard } from "./lunarYear";
import { WinterAdventure } from "./winter";

export const activities: Activity[] = [
  {
    id: 40,
    name: "冬日奇遇",
    season: "winter",
    join: (entry) => new WinterAdventure(entry),
    end(world) {
      for (const player of world.part(Programme).allOf(WinterAdventure)) player.grantRankPrizes();
    },
  },
  { id: 51, name: "特别企划", season: "lunarYear", join: (entry) => new LunarYearBoard(entry) },
];
