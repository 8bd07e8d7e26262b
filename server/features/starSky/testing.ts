import { MUSE_RING } from "client/activities/ActLoveSky/Scripts/ActLoveSkyConfig";
import { Nests } from "server/features/couples/nests";
import type { World } from "server/world";
import { Sky } from "./sky";

/** The two are a couple with the ring. With `diamonds` their star is named, and they have spent so many. */
export function stageStar(world: World, uid: number, partner: number, diamonds?: number): void {
  const sky = world.part(Sky);
  world.part(Nests).open(uid, partner, MUSE_RING);
  if (diamonds === undefined) return;
  sky.propose(uid, "我们的星", false);
  sky.confirm(partner);
  sky.feed(uid, diamonds);
}
