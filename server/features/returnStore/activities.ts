/*
 * Runs a lottery in which the player first picks a core reward and then pays diamonds to draw for
 * it. Each draw gives either that reward or something from the common pool, and also brings coins
 * for the shop. The log of draws doubles as the counter for the milestones. Winning the core
 * reward clears the choice, so a new one must be bound before the next purchase.
 */
import {
  ACT_ID,
  COIN_OPTION,
  COINS_A_DRAW,
  DIAMONDS_A_DRAW,
  LOTTERY_AVATAR,
  NEW_PRIZE,
  type ReturnStore,
  type RewardOption,
} from "client/activities/ActLimiteStore/Scripts/record";
import type { ActScoreLog } from "client/Scripts/Service/ActRecords";
import { RewardType, type ActReward } from "client/Scripts/Service/ActReward";
import { FOR_GOOD, goods, grant, pay, Wardrobes } from "server/economy";
import { Refusal } from "server/feature";
import {
  Draw,
  Entrant,
  Exchange,
  Score,
  Thresholds,
  type Activity,
} from "server/features/activities/mechanics";

const { avatarBox, coins, diamonds, giftCard, title, token } = goods;

const returnCoins = (num: number) => token(COIN_OPTION.id, num);
/**
 * The ids run from 1, frames first and the coins last. They are what the client sends to `bind`.
 */
const options: RewardOption[] = [
  ...LOTTERY_AVATAR.map((id) => avatarBox(id)),
  returnCoins(COIN_OPTION.num),
].map((reward, at) => ({ ...reward, uniqueId: at + 1 }));

/** After so many draws without the bound reward, the next one gives it. */
const MOST_MISSES = 300;
/**
 * That is 0.4 percent for each draw.
 */
const BOUND_CHANCE = 0.004;

/** The log of draws shows each `name`. */
const pool = [
  { name: "时光沙漏x1", reward: giftCard(NEW_PRIZE), weight: 6 },
  { name: "金币x200", reward: coins(200), weight: 30 },
  { name: "樱花信使头像框3天", reward: avatarBox(3244, 3), weight: 4 },
  { name: "玫瑰x3", reward: giftCard(2001, 3), weight: 24 },
  { name: "钻石x20", reward: diamonds(20), weight: 6 },
  { name: "金币x800", reward: coins(800), weight: 12 },
  { name: "森林小鹿头像框3天", reward: avatarBox(3245, 3), weight: 4 },
  { name: "蛋糕x1", reward: giftCard(2004), weight: 14 },
];

/**
 * Each milestone pays five coins per draw of its goal: 10 draws bring 50, 300 bring 1500.
 */
const milestones = [10, 30, 60, 100, 200, 300].map((goal, at) => ({
  id: at + 1,
  goal,
  desc: `${goal}次`,
  rewards: [returnCoins(goal * 5)],
}));

const shop = [
  { id: 1, price: 50, reward: coins(500) },
  { id: 2, price: 150, reward: giftCard(NEW_PRIZE), limit: 10 },
  { id: 3, price: 400, reward: title(10248, 15), limit: 2 },
  { id: 4, price: 600, reward: giftCard(2005), limit: 3 },
  { id: 5, price: 3000, reward: avatarBox(3244), limit: 1 },
  { id: 6, price: 3000, reward: avatarBox(3245), limit: 1 },
];

export class Returns extends Entrant {
  readonly purse = new Score(this, { name: "返场币", token: COIN_OPTION.id });
  private readonly pool = new Draw(this, pool);
  private readonly shop = new Exchange(this, this.purse, shop);
  /** A line for each draw, the newest first. */
  private readonly log: ActScoreLog[] = [];
  /**
   * Progress is the length of the log, so trimming old lines would take milestones back.
   */
  private readonly milestones = new Thresholds(this, () => this.log.length, milestones);
  /**
   * Empty until the player chooses, and again after each hit.
   */
  private bound: RewardOption | undefined;
  /**
   * Draws since the last hit. Choosing another reward leaves it as it is, so progress towards the
   * sure hit isn't lost.
   */
  private misses = 0;

  /**
   * The remaining count starts at 301 and falls to 1 after 300 misses, when the next draw is
   * certain to hit.
   */
  record(): { special_act: ReturnStore } {
    return {
      special_act: {
        resell_coin: this.purse.value,
        total_lottery_count: this.log.length,
        remain_get_avatar_count: MOST_MISSES + 1 - this.misses,
        lottery_rewards: pool.map(({ reward }) => reward),
        choose_rewards: options,
        cur_choose_reward: this.bound,
        lottery_task_array: this.milestones.records(),
        resell_shop_array: this.shop.records(),
      },
    };
  }

  /**
   * The choice can be changed freely until it is won.
   */
  bind(uniqueId: number): void {
    const option = options.find((one) => one.uniqueId === uniqueId);
    if (!option) throw new Refusal(400, "参数错误: reward_id");
    if (option.type === RewardType.UNDEFINED) {
      // The coins are a substitute for players with nothing left to win, so both frames must be
      // owned first.
      if (!LOTTERY_AVATAR.every((id) => this.owns(id))) throw new Refusal(500, "集齐两款头像框后才可选择");
    } else if (this.owns(option.id)) throw new Refusal(500, "你已拥有该头像框");
    this.bound = option;
  }

  override doLottery({ count }: { count: number }) {
    if (!this.bound) throw new Refusal(500, "请先选择核心奖励");
    // The choice is checked before this, so a player without one isn't charged. Payment also comes
    // before any draw.
    pay(this.world, this.uid, diamonds(count * DIAMONDS_A_DRAW));
    this.purse.add(count * COINS_A_DRAW, `抽奖${count}次`);
    // If one draw of the batch hits, `bound` is cleared and the rest come from the common pool.
    return { reward_array: Array.from({ length: count }, () => this.drawOne()) };
  }

  override doExchange(id: number) {
    return { reward_info: this.shop.buy(id) };
  }

  override getLotteryLog() {
    return { log_list: this.log };
  }

  override getActScoreLog() {
    return { log_list: this.purse.log };
  }

  private drawOne(): ActReward {
    const { world, bound } = this;
    // After 300 misses the first condition decides, and chance isn't asked.
    const isHit = bound && (this.misses >= MOST_MISSES || world.chance.happens(BOUND_CHANCE));
    // Just the core reward is granted below; for the others this relies on the pool's own draw.
    const { name, reward } = isHit ? { name: "核心奖励", reward: bound } : this.pool.draw();
    this.misses = isHit ? 0 : this.misses + 1;
    if (isHit) {
      grant(world, this.uid, bound);
      this.bound = undefined;
    }
    // The id is taken before the line is added, so the first draw is 1 and ids fall down the list.
    this.log.unshift({
      id: this.log.length + 1,
      desc: `抽中${name}`,
      change_number: 1,
      update_time: world.calendar.seconds,
    });
    return reward;
  }

  /**
   * A frame held for a few days, such as one from the pool, doesn't count as owned.
   */
  private owns(frame: number): boolean {
    return this.world.part(Wardrobes).of(this.uid).find(frame)?.expire_time === FOR_GOOD;
  }
}

export const activities: Activity[] = [
  { id: ACT_ID, name: "限定返场", season: "winter", join: (entry) => new Returns(entry) },
];
