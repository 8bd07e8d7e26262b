import { RewardType } from "client/Scripts/Service/Enums";
import { Account } from "client/Scripts/Store/Account";

/** Adds the coins and diamonds among the rewards to the purse; the rest shows with the next fetch. */
export function credit(rewards: readonly { type: RewardType; num: number }[]): void {
  for (const { type, num } of rewards) {
    if (type === RewardType.Coin) Account.addCoin(num);
    else if (type === RewardType.Diamond) Account.addDiamond(num);
  }
}
