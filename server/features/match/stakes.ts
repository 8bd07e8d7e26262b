import { GAME_RATE_COIN, MATCH_COST } from "client/Scripts/Service/GameConfig";
import type { Player } from "server/players";
import type { World } from "server/world";
import { forfeit, goods, grant } from "server/economy";
import { Refusal } from "server/feature";

/** The lowest stake is for beginners. */
const MOST_BEGINNER_COINS = 2000;

/** Refuses a player who has too few coins for the stake, or too many for the beginners' one. Stake 0 is free. */
export function admit(player: Player, betLevel: number): void {
  const { coin, nickname } = player;
  if (coin < (GAME_RATE_COIN[betLevel] ?? 0)) throw new Refusal(500, `${nickname}的金币不足`);
  if (betLevel === 1 && coin > MOST_BEGINNER_COINS) throw new Refusal(500, "金币超过2000，不能进入新手场");
}

/** Takes the matching cost, and answers how to return it if the game never begins. */
export function charge(world: World, uid: number, betLevel: number): () => void {
  const taken = forfeit(world, uid, goods.coins(MATCH_COST[betLevel] ?? 0));
  return () => void grant(world, uid, goods.coins(taken));
}
