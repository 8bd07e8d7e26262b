import { BOTS, isBot } from "server/bots";
import { Ledgers } from "server/features/gifts/ledger";
import { isNewcomer } from "server/players";
import type { World } from "server/world";

/** What the first bots have given every regular before the ledgers begin. */
const OLD_FRIENDSHIPS = [6600, 0, 13_140, 8800, 5200, 3600];

/** The guard value of two players: the charm of the gifts between them, and what their rings added. */
export class Bonds {
  private readonly added = new Map<string, number>();
  constructor(private readonly world: World) {}

  between(a: number, b: number): number {
    const given = this.given(a, b) + this.given(b, a);
    return Math.max(0, given + (this.added.get(keyOf(a, b)) ?? 0));
  }

  add(a: number, b: number, care: number): void {
    this.added.set(keyOf(a, b), (this.added.get(keyOf(a, b)) ?? 0) + care);
  }

  private given(from: number, to: number): number {
    const gifts = this.world
      .part(Ledgers)
      .of(to)
      .received.filter(({ other }) => other === from);
    const earlier = isBot(to) || isNewcomer(to) ? 0 : (OLD_FRIENDSHIPS[BOTS.indexOf(from)] ?? 0);
    return gifts.reduce((sum, { charm }) => sum + charm, earlier);
  }
}

function keyOf(a: number, b: number): string {
  return `${Math.min(a, b)} ${Math.max(a, b)}`;
}
