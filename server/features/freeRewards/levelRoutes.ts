/*
 * Hands out a reward once for each level a player has reached. The claim route does all the
 * checking, then records the level in `LevelClaims` and grants the goods. The player who claims
 * the last open level also gets a place among the finishers, from a counter that all players
 * share.
 */
import { LEVEL_REWARDS } from "client/Scripts/Service/freeRewards";
import type { Additions } from "server/additions";
import { grant } from "server/economy";
import { Refusal, type Routes } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import { prizeAsGoods } from "./money";

/** The levels that each player has claimed, and in which place he was through with all. */
export class LevelClaims extends PerPlayer<{ levels: Set<number>; place: number }> {
  /** The count starts with players who finished before this server ran. */
  private finishers = 127;

  /**
   * Place 0 means that some levels are still unclaimed; real places start at 128.
   */
  protected create() {
    return { levels: new Set<number>(), place: 0 };
  }

  /**
   * Callers must make sure that the level is new. Adding one again to a full set would give the
   * player a second, later place. The comparison of sizes also needs each row of `LEVEL_REWARDS`
   * to have a level of its own.
   */
  add(uid: number, level: number): void {
    const claims = this.of(uid);
    claims.levels.add(level);
    if (claims.levels.size === LEVEL_REWARDS.length) claims.place = ++this.finishers;
  }
}

export const routes: Routes = {
  "/user/get_level_reward_status": ({ world, uid }) => {
    const { levels, place } = world.part(LevelClaims).of(uid);
    return { received_level: [...levels], all_completed: place > 0, complete_rank: place };
  },
  "/user/receive_level_reward": ({ world, uid, fields }) => {
    const [claims, level] = [world.part(LevelClaims), fields.whole("level")];
    const row = LEVEL_REWARDS.find((one) => one.level === level);
    if (!row) throw new Refusal(400, "参数错误: level");
    if (world.players.get(uid).level < level) throw new Refusal(500, "等级未达到");
    if (claims.of(uid).levels.has(level)) throw new Refusal(500, "奖励已领取");
    // Recorded before the grant, so a repeated request meets the check above.
    claims.add(uid, level);
    grant(world, uid, ...row.reward.map(prizeAsGoods));
    return row.reward;
  },
};

export const additions: Additions = {
  homeStatus({ world, uid }) {
    const [{ levels }, player] = [world.part(LevelClaims).of(uid), world.players.get(uid)];
    return { level_reward: LEVEL_REWARDS.some(({ level }) => level <= player.level && !levels.has(level)) };
  },
};
