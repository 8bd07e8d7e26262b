import { BOTS } from "server/bots";
import { Wardrobes } from "server/economy";
import type { World } from "server/world";

export function wearSkins(world: World, uid: number, ...propIds: number[]): void {
  const wardrobe = world.part(Wardrobes).of(uid);
  for (const id of propIds) {
    wardrobe.add(id);
    wardrobe.putOn(id);
  }
}

/** Bots bring skins of their own. These are put on over them, before the client asks. */
export function dressBots(world: World, ...propIds: number[]): void {
  for (const uid of BOTS) wearSkins(world, uid, ...propIds);
}
