/*
 * Names the six activities for pairs and brings any of them to a lively state, for the tests and
 * the pictures alike. `getHalfWay` works on the server's world, so an open page learns of it only
 * at its next request.
 */
import type { Member } from "client/activities/Activity/testing";
import { comeBack, winGames } from "server/features/activities/testing";
import { bringNewcomers } from "server/features/referrals/testing";
import { addPoints, MATE, pairUp } from "server/features/teamUps/testing";
import type { Game } from "testing";

export const teamUps = {
  heartbeat: { bundle: "ActHeartbeat", id: 16, season: "may" },
  playPairs: { bundle: "ActPlayPairs", id: 17, season: "may" },
  walk: { bundle: "ActLoveWalk", id: 25, season: "qixi" },
  travel: { bundle: "ActNationalTravel", id: 31, season: "national" },
  music: { bundle: "ActNewYearMusic", id: 45, season: "newYear" },
  lunar: { bundle: "ActLunarYearLove", id: 50, season: "lunarYear" },
} satisfies Record<string, Member>;

/** The player has a partner, has played with them, has used a plain ring, and has so many points more. */
export function getHalfWay({ id }: Member, { world, uid }: Game, points = 1100): void {
  pairUp(world, uid);
  comeBack(world, uid, 1);
  winGames(world, uid, 2, [MATE]);
  world.report(uid, "usedRing", { diamonds: 199 });
  // Only this activity gets newcomers, three of them.
  if (id === teamUps.playPairs.id) bringNewcomers(world, uid, 3);
  // These points come last, on top of the rest: 4000 for the lunar year read 4060 on its page.
  addPoints(world, uid, id, points);
}
