/*
 * Builds amounts of money and turns them, or prizes of wheel and levels, into the goods that
 * `grant` takes.
 */
import type { ActReward } from "client/Scripts/Service/ActReward";
import { CurrencyType, RewardType } from "client/Scripts/Service/Enums";
import type { LevelPrize, Money } from "client/Scripts/Service/freeRewards";
import { goods } from "server/economy";

/**
 * Passed straight to `map`, which also hands over the index. A second parameter here would receive
 * it.
 */
export const coins = (amount: number): Money => ({ amount, currency_type: CurrencyType.Coin });
export const diamonds = (amount: number): Money => ({ amount, currency_type: CurrencyType.Diamond });

export function asGoods({ amount, currency_type }: Money): ActReward {
  return currency_type === CurrencyType.Coin ? goods.coins(amount) : goods.diamonds(amount);
}

/**
 * `id` matters for avatar frames and gift cards alone. A type that is not named here ends up as
 * diamonds.
 */
export function prizeAsGoods({ type, id = 0, num }: LevelPrize): ActReward {
  if (type === RewardType.Head) return goods.avatarBox(id, num);
  if (type === RewardType.Gift) return goods.giftCard(id, num);
  if (type === RewardType.Key) return goods.keys(num);
  return type === RewardType.Coin ? goods.coins(num) : goods.diamonds(num);
}
