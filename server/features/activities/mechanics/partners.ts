import { isBot } from "server/bots";
import { Refusal } from "server/feature";
import { Friends } from "server/features/friends/friends";
import type { World } from "server/world";
import { Programme } from "../programme";

declare module "server/progress" {
  interface Deeds {
    /** Asked a friend to be their partner for the season. */
    askedPartner: { friend: number };
    /** Both are told of these two. */
    teamedUp: { partner: number };
    leftPartner: { partner: number };
  }
}

/** A bot thinks so long about an invitation. */
const BOT_ANSWER_MS = 1500;

/** The partner in the couples' own books; 0 for none. */
export function loverOf(world: World, uid: number): number {
  return world.added("userRecord", uid).cp_uid ?? 0;
}

/** Friends who team up for the season: `world.part(Partners)`. */
export class Partners {
  private readonly pairs = new Map<number, number>();
  private invitations: { from: number; to: number }[] = [];

  constructor(private readonly world: World) {}

  /** 0 for none. */
  of(uid: number): number {
    return this.pairs.get(uid) ?? 0;
  }

  /** Who waits for this player's answer. */
  invitersOf(uid: number): number[] {
    return this.invitations.filter(({ to }) => to === uid).map(({ from }) => from);
  }

  inviteesOf(uid: number): number[] {
    return this.invitations.filter(({ from }) => from === uid).map(({ to }) => to);
  }

  invite(uid: number, friend: number): void {
    const { world } = this;
    this.checkSeason();
    if (!world.part(Friends).of(uid).friends.has(friend)) throw new Refusal(500, "对方不是你的好友");
    if (this.of(uid)) throw new Refusal(500, "你已经有搭档了");
    if (this.of(friend)) throw new Refusal(500, "对方已经有搭档了");
    if (this.inviteesOf(uid).includes(friend)) throw new Refusal(500, "已经邀请过了");
    this.invitations.push({ from: uid, to: friend });
    world.report(uid, "askedPartner", { friend });
    if (!isBot(friend)) return;
    world.timers.after(BOT_ANSWER_MS, () => {
      if (this.invitersOf(friend).includes(uid)) this.pair(uid, friend);
    });
  }

  /** An invitation that has lapsed can still be turned down, so that it leaves the player's list. */
  answer(uid: number, inviter: number, accepts: boolean): void {
    this.checkSeason();
    if (accepts && !this.invitersOf(uid).includes(inviter)) throw new Refusal(500, "邀请已失效");
    if (accepts) this.pair(uid, inviter);
    else this.invitations = this.invitations.filter(({ from, to }) => from !== inviter || to !== uid);
  }

  /** All other invitations of both lapse. */
  pair(one: number, other: number): void {
    const both = [one, other];
    this.invitations = this.invitations.filter(({ from, to }) => !both.includes(from) && !both.includes(to));
    this.pairs.set(one, other).set(other, one);
    this.world.report(one, "teamedUp", { partner: other });
    this.world.report(other, "teamedUp", { partner: one });
  }

  part(uid: number): void {
    this.checkSeason();
    const partner = this.of(uid);
    if (!partner) throw new Refusal(500, "你还没有搭档");
    this.pairs.delete(uid);
    this.pairs.delete(partner);
    this.world.report(uid, "leftPartner", { partner });
    this.world.report(partner, "leftPartner", { partner: uid });
  }

  private checkSeason(): void {
    if (!this.world.part(Programme).isRunning) throw new Refusal(500, "活动已结束");
  }
}
