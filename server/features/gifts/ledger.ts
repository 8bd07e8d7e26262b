import { BOTS } from "server/bots";
import { Chance } from "server/chance";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import { gifts as designs } from "./designs";

export interface Entry {
  /** The giver of a received gift, the receiver of a sent one. */
  other: number;
  /** Where `other` is a clan. */
  clan?: { name: string; icon: string };
  giftId: number;
  num: number;
  charm: number;
  seconds: number;
}

const HOUR_SECONDS = 3600;
const SEEDED = { received: 26, sent: 7, sentCharm: 900 };

/** The gifts that each player has had and given, the newest first. Wall and ranks are worked out from them. */
export class Ledgers extends PerPlayer<{ received: Entry[]; sent: Entry[] }> {
  protected create(uid: number) {
    const chance = new Chance(uid);
    const past = (count: number, charm: number) =>
      pastGifts(chance, uid, count, charm, this.world.calendar.seconds);
    return {
      received: past(SEEDED.received, this.world.players.get(uid).charm),
      sent: past(SEEDED.sent, isNewcomer(uid) ? 0 : SEEDED.sentCharm),
    };
  }

  /** Counts by gift id. */
  wall(uid: number): Record<number, number> {
    const wall: Record<number, number> = {};
    for (const { giftId, num } of this.of(uid).received) wall[giftId] = (wall[giftId] ?? 0) + num;
    return wall;
  }

  /** Who has given the most charm comes first; nobody guards himself. */
  guardians(uid: number): { uid: number; score: number }[] {
    const scores = new Map<number, number>();
    for (const { other, charm } of this.of(uid).received) scores.set(other, (scores.get(other) ?? 0) + charm);
    return [...scores]
      .filter(([other, score]) => other !== uid && score > 0)
      .map(([other, score]) => ({ uid: other, score }))
      .toSorted((a, b) => b.score - a.score);
  }
}

/** Gifts between the player and the bots that add up to so much charm. */
function pastGifts(chance: Chance, uid: number, count: number, charm: number, now: number): Entry[] {
  const others = BOTS.filter((bot) => bot !== uid);
  const gifts = designs.flatMap(({ id, charm: each }) => (each > 0 ? [{ id, each }] : []));
  const entries: Entry[] = [];
  for (let rest = charm, seconds = now; rest > 0;) {
    const left = count - entries.length;
    const share = left > 1 ? Math.min(rest, Math.ceil((rest / left) * (0.2 + 2 * chance.next()))) : rest;
    const affordable = gifts.filter(({ each }) => each <= share);
    if (!affordable.length) break;
    const { id, each } = chance.weighted(affordable, (gift) => Math.sqrt(gift.each));
    const num = Math.floor(share / each);
    seconds -= chance.between(HOUR_SECONDS, 20 * HOUR_SECONDS);
    entries.push({ other: chance.pick(others), giftId: id, num, charm: num * each, seconds });
    rest -= num * each;
  }
  return entries;
}
