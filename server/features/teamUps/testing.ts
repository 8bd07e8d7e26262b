import { BOTS } from "server/bots";
import { Partners, Programme } from "server/features/activities/mechanics";
import { Nests } from "server/features/couples/nests";
import type { World } from "server/world";
import type { Pair } from "./pair";
import type { PlayPairs } from "./playPairs";

/** A friend of every regular, who has no nest. */
export const MATE = BOTS[2]!;

/** Makes the player and a bot both lovers and a team. */
export function pairUp(world: World, uid: number): void {
  world.part(Nests).open(uid, MATE);
  world.part(Partners).pair(uid, MATE);
}

export function addPoints(world: World, uid: number, actId: number, points: number): void {
  world.part(Programme).find<Pair | PlayPairs>(uid, actId)!.score.add(points, "消耗钻石");
}
