/*
 * Keeps a list of likes for each player and lets one player like another at most once per calendar
 * day. Established players start with an invented history from bots, while newcomers start empty,
 * and real likes then go on the front of the same list. The daily check compares timestamps with
 * today's midnight, so all times here must be calendar seconds.
 */
import type { ActReward } from "client/Scripts/Service/ActReward";
import type { Like } from "client/Scripts/Service/routes/profile";
import { BOTS } from "server/bots";
import { Chance } from "server/chance";
import { Refusal } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import type { World } from "server/world";

const HOUR_SECONDS = 3600;

/** Features add what a like in a game can bring its giver. Each grants its rewards and answers them. */
export const likeRewards: ((world: World, uid: number) => ActReward[])[] = [];

/** The likes that each player has had, the newest first. */
export class Likes extends PerPlayer<Like[]> {
  /**
   * A level 6 player starts with 10 likes. His own uid is left out of the fans, in case he is a
   * bot himself.
   */
  protected create(uid: number): Like[] {
    if (isNewcomer(uid)) return [];
    const { calendar, players } = this.world;
    const chance = new Chance(uid);
    const fans = BOTS.filter((bot) => bot !== uid);
    let timestamp = calendar.startOf(calendar.today);
    return Array.from({ length: players.get(uid).level + 4 }, () => {
      // Stepping back before each entry keeps the newest first and puts even the first one before
      // today's midnight, so an invented like can't block a real one.
      timestamp -= chance.between(HOUR_SECONDS, 30 * HOUR_SECONDS);
      return { uid: chance.pick(fans), timestamp };
    });
  }

  hasLikedToday(fan: number, uid: number): boolean {
    const { calendar } = this.world;
    const midnight = calendar.startOf(calendar.today);
    return this.of(uid).some((like) => like.uid === fan && like.timestamp >= midnight);
  }

  give(fan: number, uid: number): void {
    if (fan === uid) throw new Refusal(500, "不能给自己点赞");
    if (this.hasLikedToday(fan, uid)) throw new Refusal(500, "今天已经点过赞了～");
    this.of(uid).unshift({ uid: fan, timestamp: this.world.calendar.seconds });
  }
}
