/*
 * Runs an activity in which each player gathers points of their own from tasks and invitations,
 * then spends them on a weighted draw or on articles with fixed prices. Claims of both kinds end
 * in `earn`, which adds the bonus for having a partner, and both ways of spending take from the
 * same `score`. `record` gathers the state of these parts into the one object that describes the
 * activity to the client.
 */
import {
  DRAW_PRICE,
  getTaskScore,
  InviteScore,
} from "client/activities/ActPlayPairs/Scripts/ActPlayPairsRewardConfig";
import type { PlayPairsRecord } from "client/activities/ActPlayPairs/Scripts/record";
import { goods } from "server/economy";
import {
  Draw,
  Entrant,
  Exchange,
  Score,
  Tally,
  Tasks,
  Thresholds,
} from "server/features/activities/mechanics";
import type { Article, Task } from "server/features/activities/mechanics";
import { Nests } from "server/features/couples/nests";
import { gamesOf } from "./games";

/**
 * The points are not listed here: a claim looks them up with `getTaskScore` by id, so a new id has
 * to be known there too.
 */
const tasks: Task[] = [
  { id: 1, desc: "每日登录游戏", counts: { signedIn: 1 }, daily: true },
  { id: 2, desc: "每日玩1局派对游戏", counts: gamesOf("diziVive", "rodUro"), daily: true },
  { id: 3, desc: "每日玩1局经典模式", counts: gamesOf("classic"), daily: true },
  { id: 4, desc: "每日分享1次活动", counts: { shared: 1 }, daily: true },
  { id: 5, desc: "累计登录7天", counts: { signedIn: 1 }, goal: 7 },
  { id: 6, desc: "累计送出10次礼物", counts: { sentGift: 1 }, goal: 10 },
  { id: 7, desc: "累计玩20局派对游戏", counts: gamesOf("diziVive", "rodUro"), goal: 20 },
  { id: 8, desc: "累计玩20局经典模式", counts: gamesOf("classic"), goal: 20 },
];

/** The reward for the nth invitation has the task id n + this. */
const INVITE_IDS = 100;
/**
 * Matched to `InviteScore` by position: the first reward belongs to task 101 with goal 1, the
 * tenth to task 110 with goal 10. `InviteScore` must not be longer than this list, or a milestone
 * would carry an undefined reward.
 */
const inviteRewards = [
  ...[goods.coins(300), goods.giftCard(2252), goods.coins(500), goods.diamonds(10), goods.giftCard(2253)],
  ...[goods.coins(800), goods.diamonds(20), goods.giftCard(2250), goods.diamonds(30), goods.title(10251, 15)],
];

/** The weights are percentages. */
const prizes = [
  { reward: goods.coins(100), weight: 35 },
  { reward: goods.giftCard(2252), weight: 20 },
  { reward: goods.coins(300), weight: 15 },
  { reward: goods.diamonds(5), weight: 12 },
  { reward: goods.giftCard(2253), weight: 8 },
  { reward: goods.avatarBox(3268, 1), weight: 5 },
  { reward: goods.title(10251, 3), weight: 4 },
  { reward: goods.giftCard(2251), weight: 1 },
];

const articles: Article[] = [
  { id: 1, price: 30, reward: goods.coins(200) },
  { id: 2, price: 100, reward: goods.giftCard(2250), limit: 3 },
  { id: 3, price: 200, reward: goods.giftCard(2254), limit: 2 },
  { id: 4, price: 300, reward: goods.giftCard(2251), limit: 1 },
  { id: 5, price: 400, reward: goods.avatarBox(3269, 7), limit: 1 },
  { id: 6, price: 520, reward: goods.title(10251, 30), limit: 1 },
];

/** The points are each player's own; having a partner only adds a fifth. */
export class PlayPairs extends Entrant {
  readonly score = new Score(this, { name: "积分" });
  private readonly invited = new Tally(this, { invited: 1 });
  private readonly tasks = new Tasks(
    this,
    tasks.map((task) => ({ ...task, onClaim: () => this.earn(getTaskScore(task.id), task.desc!) })),
  );
  private readonly milestones = new Thresholds(
    this,
    () => this.invited.value,
    InviteScore.map((points, at) => ({
      id: INVITE_IDS + at + 1,
      goal: at + 1,
      rewards: [inviteRewards[at]!],
      onClaim: () => this.earn(points, "邀请好友"),
    })),
  );
  private readonly machine = new Draw(this, prizes);
  /**
   * It receives `score` itself while the fields are being set up, so `score` has to be declared
   * above it.
   */
  private readonly shop = new Exchange(this, this.score, articles);

  record(): { special_act: PlayPairsRecord } {
    const stock = this.shop.records();
    // Rewards and stock are matched to their records by position, so `records()` has to keep the
    // order of the lists given to the constructors. An article with a limit of 3 and 1 remaining
    // reports 2 exchanges; one without a limit reports 0 for both counts.
    return {
      special_act: {
        uid: this.uid,
        cp_uid: this.partner,
        user_score: this.score.value,
        invite_count: this.invited.value,
        task_info: this.tasks.records(),
        invite_info: this.milestones.records().map(({ task_id, condition, state }, at) => ({
          task_id,
          condition,
          state,
          reward_info: inviteRewards[at]!,
        })),
        lottery_info: prizes.map(({ reward, weight }) => ({ pro: weight / 100, reward })),
        shop_info: articles.map(({ id, price, reward, limit = 0 }, at) => ({
          id,
          price,
          reward_info: reward,
          max_count: limit,
          exchange_count: limit && limit - stock[at]!.remain_count,
        })),
      },
    };
  }

  override doLottery() {
    return { reward_info: this.machine.draw(() => this.score.spend(DRAW_PRICE, "抽奖")).reward };
  }

  override doExchange(id: number) {
    return { reward_info: this.shop.buy(id) };
  }

  private get partner(): number {
    return this.world.part(Nests).partnerOf(this.uid);
  }

  /**
   * The fifth is rounded down: with a partner 14 points become 16, and fewer than 5 gain nothing.
   * The partner is looked up at the moment of the claim, so points earned earlier do not change
   * with a new bond.
   */
  private earn(points: number, why: string): void {
    this.score.add(points + (this.partner ? Math.floor(points / 5) : 0), why);
  }
}
