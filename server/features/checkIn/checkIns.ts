import type { ActReward } from "client/Scripts/Service/ActReward";
import { CoinMultipleType } from "client/Scripts/Service/Constant";
import type { CheckRecord } from "client/Scripts/Service/dailyRewards";
import { goods, grant } from "server/economy";
import { Refusal } from "server/feature";
import { PerPlayer } from "server/perPlayer";
import { isNewcomer } from "server/players";
import { TenTimes } from "./tenTimes";

/** The coins of each day's plain claim. */
const COINS = [100, 120, 150, 180, 200, 250, 300];
/** Extra rewards for the doubled claim of the seventh day. */
const EXTRAS = [goods.diamonds(10), goods.avatarBox(3120, 3)];

interface Stamps {
  /** Days claimed in the running cycle. A missed day does not break the cycle. */
  days: number;
  /** The calendar's day of the last claim. */
  lastDay: number;
}

export class CheckIns extends PerPlayer<Stamps> {
  protected create(uid: number): Stamps {
    return { days: isNewcomer(uid) ? 0 : 2, lastDay: 0 };
  }

  hasChecked(uid: number): boolean {
    return this.of(uid).lastDay === this.world.calendar.today;
  }

  record(uid: number, isDoubled: boolean): CheckRecord {
    const today_check = this.hasChecked(uid);
    const days = today_check ? this.of(uid).days : this.of(uid).days % COINS.length;
    const rewards = rewardsOf(today_check ? days - 1 : days, isDoubled);
    return {
      today_check,
      total_check_days: days,
      reward_coins: COINS.map((coins) => coins * 2),
      rewards: rewards.map(({ type, num, days: lasting }) => ({ type, num: num ?? lasting ?? 0 })),
    };
  }

  /** Marks today, and answers its place in the cycle, from 0. */
  stamp(uid: number): number {
    const stamps = this.of(uid);
    const index = stamps.days % COINS.length;
    Object.assign(stamps, { days: index + 1, lastDay: this.world.calendar.today });
    return index;
  }

  claim(uid: number, isDoubled: boolean): void {
    if (this.hasChecked(uid)) throw new Refusal(500, "今日已签到");
    const index = this.stamp(uid);
    grant(this.world, uid, ...rewardsOf(index, isDoubled));
    if (!isDoubled) this.world.part(TenTimes).offer(uid, CoinMultipleType.CHECK_IN, COINS[index]!);
    this.world.report(uid, "checkedIn", {});
  }
}

function rewardsOf(index: number, isDoubled: boolean): ActReward[] {
  const coins = goods.coins(COINS[index]! * (isDoubled ? 2 : 1));
  return isDoubled && index === COINS.length - 1 ? [coins, ...EXTRAS] : [coins];
}
