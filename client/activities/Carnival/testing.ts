/*
 * Lists the carnivals for the tests and moments, and brings a player to the second row of any of
 * them.
 */
import type { Member } from "client/activities/Activity/testing";
import { SummerPass } from "server/features/carnival/activities";
import { entrantOf } from "server/features/activities/programme";
import { comeBack } from "server/features/activities/testing";
import type { Game } from "testing";

/**
 * Has a name of its own because `reachRowTwo` and the tests recognise it by identity; an equal
 * copy would be treated as a festival.
 */
export const summerPass: Member = { bundle: "ActCarnival", id: 19, season: "summer" };

export const carnivals: Member[] = [
  summerPass,
  { bundle: "ActLoveCarnival", id: 23, season: "qixi" },
  { bundle: "ActNationalCarnival", id: 29, season: "national" },
  { bundle: "ActHalloweenCarnival", id: 34, season: "halloween" },
  { bundle: "ActWinterCarnival", id: 38, season: "winter" },
  { bundle: "ActNewYearCarnival", id: 43, season: "newYear" },
  { bundle: "ActLunarYearCarnival", id: 48, season: "lunarYear" },
];

/** To the second row of the track. */
export function reachRowTwo(member: Member, { world, uid }: Game): void {
  // The summer track rises by score, the others by days of coming, where one return after the
  // first day makes two.
  if (member === summerPass) entrantOf({ world, uid }, SummerPass).score.add(250, "完成任务");
  else comeBack(world, uid, 1);
}
