/*
 * Lists the activities that are played with a partner, each with the class that serves its
 * entrants. Four of them pay their ranking at the end, under the same id as the activity; the
 * other two have no such step.
 */
import { Programme, type Activity } from "server/features/activities/mechanics";
import { blessingRewards } from "server/features/couples/nests";
import { Heartbeat } from "./heartbeat";
import { LoveWalk } from "./loveWalk";
import { LunarLove } from "./lunarLove";
import { NewYearMusic } from "./newYearMusic";
import { PlayPairs } from "./playPairs";
import { rankPrizes } from "./rankPrizes";
import { Travel } from "./travel";

export const activities: Activity[] = [
  { id: 16, name: "心动天梯", season: "may", join: (entry) => new Heartbeat(entry), end: rankPrizes(16) },
  { id: 17, name: "成双大作战", season: "may", join: (entry) => new PlayPairs(entry) },
  { id: 25, name: "携手同行", season: "qixi", join: (entry) => new LoveWalk(entry) },
  { id: 31, name: "城市旅行", season: "national", join: (entry) => new Travel(entry), end: rankPrizes(31) },
  {
    id: 45,
    name: "音乐派对",
    season: "newYear",
    join: (entry) => new NewYearMusic(entry),
    end: rankPrizes(45),
  },
  {
    id: 50,
    name: "心动印记",
    season: "lunarYear",
    join: (entry) => new LunarLove(entry),
    end: rankPrizes(50),
  },
];

// Loading this module adds the hook. A player who has not joined the music party, or has had the
// day's rewarded blessings, gets an empty list.
blessingRewards.push((world, uid) => world.part(Programme).find(uid, NewYearMusic)?.rewardBlessing() ?? []);
