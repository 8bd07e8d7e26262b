import { winGames } from "server/features/activities/testing";
import type { World } from "server/world";
import { Referrals } from "./referrals";

export const FIRST_INVITEE = 30_000_101;

/** As if so many newcomers had come by the player's link. Every second one has played since. */
export function bringNewcomers(world: World, uid: number, count: number): void {
  for (let index = 0; index < count; index++) {
    world.part(Referrals).bring(uid, FIRST_INVITEE + index);
    if (index % 2) winGames(world, FIRST_INVITEE + index, index);
  }
}
