import type { MatchType } from "client/Scripts/Service/Constant";
import type { World } from "server/world";
import { Contests, type Run } from "./contests";

/** A Saturday, at an hour when all three contests are open. */
export const CONTEST_NIGHT = "2026-03-07T20:30";

/** Signs the player up and lets rounds end with these ranks. */
export function stageRun(world: World, uid: number, kind: MatchType, ...ranks: number[]): Run {
  const contests = world.part(Contests);
  const run = contests.signUp(uid, kind);
  for (const rank of ranks) contests.play(uid, run, rank, false);
  return run;
}
