import { PerPlayer } from "../perPlayer";
import { isNewcomer } from "../players";

/** A player's countable items; cards and rings are counts by id. `pay` and `grant` change it. */
export interface Backpack {
  propCards: Record<number, number>;
  giftCards: Record<number, number>;
  rings: Record<number, number>;
  keys: number;
  strength: number;
}

export class Backpacks extends PerPlayer<Backpack> {
  protected create(uid: number): Backpack {
    const empty = { propCards: {}, giftCards: {}, rings: {}, keys: 0, strength: 0 };
    if (isNewcomer(uid)) return empty;
    return { ...empty, propCards: { 1: 2 }, giftCards: { 2001: 3 }, rings: { 1: 1 }, keys: 15 };
  }
}
