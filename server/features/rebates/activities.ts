/*
 * Builds the recharge activities, one per season, from tables shared with the client. A paid order
 * raises the entrant's yuan tally, the tally unlocks gift thresholds, and claiming a threshold
 * opens its gift. While an activity runs, the world's shared Rebate holds its offer. The summer
 * one also turns the same tally into lottery draws.
 */
import { getReward, rebateTable } from "client/activities/ActRebate/Scripts/rebateTable";
import { drawConfig } from "client/activities/ActRebateSummer/Scripts/drawConfig";
import { tiers, type Tier } from "client/activities/Rebate/Scripts/tiers";
import { ActivityType } from "client/Scripts/Service/ActRecords";
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { DiamondGoodsId } from "client/Scripts/Service/Constant";
import type { Chance } from "server/chance";
import { goods } from "server/economy";
import { Refusal } from "server/feature";
import {
  Draw,
  Entrant,
  Tally,
  Thresholds,
  type Activity,
  type Entry,
  type Prize,
} from "server/features/activities/mechanics";
import type { SeasonName } from "server/features/activities/seasons";
import { chargeState, Rebate } from "server/features/orders/account";

const OFFER = { rate: 0.2, times: 20 };
const YUAN_A_DRAW = 10;

interface Gift {
  yuan: number;
  open(chance: Chance): ActReward[];
}

/** Only diamonds count as a recharge. The extra ones are added by the orders. */
class Recharges extends Entrant {
  /**
   * For other goods the handler returns false instead of an amount.
   */
  readonly yuan = new Tally(this, { paid: ({ goodsId, yuan }) => goodsId in DiamondGoodsId && yuan });
  readonly gifts: Thresholds;

  constructor(entry: Entry, gifts: readonly Gift[]) {
    super(entry);
    const rows = gifts.map(({ yuan, open }, at) => ({
      id: at + 1,
      goal: yuan,
      // The gift is opened at the claim, not when the rows are built, so its random amount is
      // drawn then.
      onClaim: () => open(this.world.chance),
    }));
    // The goal is checked through a function, so the thresholds see the tally as it is at that
    // moment.
    this.gifts = new Thresholds(this, () => this.yuan.value, rows);
  }

  override claim(taskId: number) {
    // The inherited reward_info may be missing, one reward or a list. Wrapping and flattening
    // gives a plain list in each case.
    const rewards = [super.claim(taskId).reward_info ?? []].flat();
    return {
      reward_info: rewards,
      reward_count: rewards.find(({ type }) => type === RewardType.GiftCard)?.num,
    };
  }

  record() {
    const { cur_rebate_count } = chargeState(this.world, this.uid);
    const offer = { cur_rebate_count, max_rebate_count: OFFER.times, rebate_rate: OFFER.rate };
    return { pay_act: { ...offer, cur_pay_progress: this.yuan.value, task_array: this.gifts.records() } };
  }
}

/** Each of its prizes comes once. */
class SummerRecharges extends Recharges {
  readonly lottery: Draw<Prize & { index: number }> = new Draw(
    this,
    drawConfig.map((prize) => ({ ...prize, limit: 1 })),
  );

  /**
   * With 35 yuan and one prize won, 3 - 1 = 2 draws remain. The cap at the number of prizes
   * matters because each comes once: without it, a big spender would be offered draws from an
   * empty lottery.
   */
  get draws(): number {
    return Math.min(drawConfig.length, Math.floor(this.yuan.value / YUAN_A_DRAW)) - this.lottery.won.length;
  }

  override get dots(): number {
    return super.dots + this.draws;
  }

  override doLottery() {
    if (!this.draws) throw new Refusal(500, "暂无抽奖次数");
    return { reward_info: this.lottery.draw().reward };
  }

  override record() {
    // The client gets a map from the index of each won prize to 1.
    const rewards = Object.fromEntries(this.lottery.won.map(({ index }) => [index, 1]));
    return { pay_act: { ...super.record().pay_act, lottery_info: { remain_count: this.draws, rewards } } };
  }
}

/**
 * A tier may lack a title or a gift, and the missing ones must not reach the reward list.
 */
function boxed({ yuan, box, title, gift }: Tier): Gift {
  const extras = [title, gift].filter((extra) => extra !== undefined);
  return { yuan, open: (chance) => [goods.giftCard(box.id, chance.between(box.least, box.most)), ...extras] };
}

function rebate(id: number, name: string, season: SeasonName, gifts: Gift[], Kind = Recharges): Activity {
  return {
    ...{ id, name, season, type: ActivityType.REBATE },
    join: (entry) => new Kind(entry, gifts),
    // The offer is written into the one Rebate of the world, so two of these activities running at
    // once would share it, and the first to end would reset it for both.
    begin: (world) => Object.assign(world.part(Rebate), OFFER),
    end: (world) => Object.assign(world.part(Rebate), new Rebate()),
  };
}

const plainGifts = rebateTable.map(({ yuan }, at): Gift => ({
  yuan,
  // The row's place picks its reward in the client's table, so the order of rebateTable must be
  // kept.
  open: (chance) => getReward(at, chance.between(1, 8)),
}));

export const activities: Activity[] = [
  rebate(15, "充值回馈", "may", plainGifts),
  rebate(20, "清凉充值季", "summer", tiers.summer.map(boxed), SummerRecharges),
  rebate(24, "七夕献礼", "qixi", tiers.qixi.map(boxed)),
  rebate(30, "金秋豪礼", "national", tiers.national.map(boxed)),
  rebate(35, "魔法宝库", "halloween", tiers.halloween.map(boxed)),
  rebate(39, "极光好礼", "winter", tiers.winter.map(boxed)),
  rebate(44, "新年心愿礼", "newYear", tiers.newYear.map(boxed)),
  rebate(49, "招财进宝", "lunarYear", tiers.lunarYear.map(boxed)),
];
