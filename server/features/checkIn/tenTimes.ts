/*
 * Lets a player pay diamonds to multiply coins they have already received. The source of the coins
 * calls `offer` after granting them, and `take` uses that offer up. A newer offer from the same
 * source replaces the older one.
 */
import { TEN_TIMES } from "client/Scripts/Service/dailyRewards";
import { CoinMultipleType } from "client/Scripts/Service/Constant";
import { FLIP_TEN_TIMES_PRICE } from "client/Scripts/Service/freeRewards";
import { goods, grant, pay } from "server/economy";
import { Refusal } from "server/feature";
import { PerPlayer } from "server/perPlayer";

/** The coins that a player last got from each source, which diamonds can multiply once. */
export class TenTimes extends PerPlayer<Map<CoinMultipleType, number>> {
  protected override readonly lasts = "today";

  protected create() {
    return new Map<CoinMultipleType, number>();
  }

  /** `coins` have been granted already. */
  offer(uid: number, source: CoinMultipleType, coins: number): void {
    this.of(uid).set(source, coins);
  }

  take(uid: number, source: CoinMultipleType): void {
    const coins = this.of(uid).get(source);
    if (!coins) throw new Refusal(500, "没有可以翻倍的奖励");
    // Paying comes before the offer is removed, so an exception here leaves it open.
    pay(
      this.world,
      uid,
      goods.diamonds(source === CoinMultipleType.FLIP_CARD ? FLIP_TEN_TIMES_PRICE : TEN_TIMES.price),
    );
    this.of(uid).delete(source);
    // The first share was granted before the offer, hence the minus one: a factor of 10 on 100
    // coins would add 900.
    grant(this.world, uid, goods.coins(coins * (TEN_TIMES.factor - 1)));
  }
}
