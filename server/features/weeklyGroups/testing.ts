import type { World } from "server/world";
import type { Group } from "./group";
import { League } from "./league";

/** Puts the player into this week's group, just ahead of whoever had that rank. */
export function stageGroup(world: World, uid: number, rank: number): Group {
  const league = world.part(League);
  league.win(uid, 0);
  const group = league.of(uid)!;
  group.add(uid, group.members[rank - 1]!.score + 1);
  return group;
}
