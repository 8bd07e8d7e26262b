/*
 * Sells rewards for an activity's own points. A purchase passes its checks, takes the price from
 * the shared `Score`, notes the article's id and then grants the reward. What remains is worked
 * out from those noted ids each time, so the list shown and the check at purchase agree.
 */
import type { ActGoods } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { grant } from "server/economy";
import { Refusal } from "server/feature";
import type { Entrant } from "../entrant";
import type { Score } from "./score";

export interface Article {
  id: number;
  price: number;
  reward: ActReward;
  /** How often one player can have it. */
  limit?: number;
}

const UNLIMITED = -1;

/** A shop that takes an activity's own points. */
export class Exchange {
  private readonly bought: number[] = [];

  constructor(
    private readonly entrant: Entrant,
    private readonly purse: Score,
    private readonly articles: readonly Article[],
  ) {}

  records(): ActGoods[] {
    return this.articles.map((article) => ({
      shop_id: article.id,
      price: article.price,
      reward_info: article.reward,
      remain_count: this.leftOf(article),
    }));
  }

  buy(id: number): ActReward {
    const article = this.articles.find((one) => one.id === id);
    if (!article) throw new Refusal(500, "商品不存在");
    if (!this.leftOf(article)) throw new Refusal(500, "兑换次数已用完");
    // Throws when points are short, so it must run before the purchase is noted or granted.
    this.purse.spend(article.price, "兑换奖励");
    this.bought.push(id);
    grant(this.entrant.world, this.entrant.uid, article.reward);
    return article.reward;
  }

  private leftOf({ id, limit }: Article): number {
    // With a limit of 3 and two purchases noted, 1 is left.
    return limit === undefined ? UNLIMITED : limit - this.bought.filter((one) => one === id).length;
  }
}
