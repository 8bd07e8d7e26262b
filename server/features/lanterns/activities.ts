/*
 * Runs an event in which a player earns three kinds of lantern, by signing in, by playing and by
 * spending diamonds, and uses one up with each wish. `pray` checks the request, takes the lantern,
 * hands the words to the shared `Wishes` part and then draws whether the chosen reward is granted.
 * `record` reports the lantern counts, the offers and the milestones, which follow the same prayer
 * counter that `pray` raises.
 */
import {
  isWish,
  KINDS,
  taskRewardArray,
  type LanternKind,
  type LanternReward,
  type PrayerStanding,
} from "client/activities/ActLunarYearPrayer/Scripts/records";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { goods, grant } from "server/economy";
import { Refusal } from "server/feature";
import { Entrant, Score, Tally, Thresholds, type Activity } from "server/features/activities/mechanics";
import { Wishes } from "./wishes";

const { coins, diamonds, giftCard, propCard, title, avatarBox } = goods;

const MILESTONES = [1, 3, 5, 10, 20, 30];
const DIAMONDS_A_LANTERN = 100;

/**
 * The ids join kind and position, so the third reward of kind 3 gets 3 * 10 + 2 = 32. An eleventh
 * reward would run into the ids of the next kind.
 */
function offer(kind: LanternKind, luck: number, ...rewards: ActReward[]) {
  return {
    luck,
    rewards: rewards.map((reward, at): LanternReward => ({ ...reward, uniqueId: kind * 10 + at })),
  };
}

/** What can be wished for with each kind, and how likely the wish comes true. */
const offers = {
  1: offer(1, 0.6, coins(100), giftCard(2233, 1), propCard(1202, 1)),
  2: offer(2, 0.8, coins(200), giftCard(2233, 2), propCard(1203, 1)),
  3: offer(3, 1, diamonds(10), giftCard(2234, 1), title(10185, 1), avatarBox(3183, 1)),
};

export class LanternPrayer extends Entrant {
  /**
   * `rabbitsDue` reads this total while a spending event is being counted for kind 3, so the event
   * must be added here first or the lantern comes late.
   */
  private readonly spent = new Tally(this, { spentDiamonds: ({ amount }) => amount });
  private readonly lanterns = {
    1: new Score(this, { name: "花灯数量", sources: [{ desc: "每日登录", counts: { signedIn: 1 } }] }),
    2: new Score(this, { name: "花灯数量", sources: [{ desc: "游玩", counts: { played: 1 }, dailyCap: 3 }] }),
    3: new Score(this, {
      name: "花灯数量",
      sources: [{ desc: "消耗钻石", counts: { spentDiamonds: () => this.rabbitsDue } }],
    }),
  };
  private prayers = 0;
  /**
   * `taskRewardArray` is matched by position and needs an entry for each goal.
   */
  private readonly milestones = new Thresholds(
    this,
    () => this.prayers,
    MILESTONES.map((goal, at) => ({ id: at + 1, goal, rewards: [taskRewardArray[at]!] })),
  );

  /** Answers the reward where the wish came true. */
  pray(lanternType: number, words: string, uniqueId: number): ActReward | undefined {
    // An unknown lantern type leaves `kind` undefined, so it is refused below together with a
    // wrong reward id.
    const kind = KINDS.find((one) => one === lanternType);
    const wanted = kind && offers[kind].rewards.find((reward) => reward.uniqueId === uniqueId);
    if (!wanted) throw new Refusal(400, "参数错误: uniqueId");
    if (!isWish(words)) throw new Refusal(400, "参数错误: words");
    // The checks come before this step, so a request they refuse costs no lantern.
    this.lanterns[kind].spend(1, "祈愿");
    this.prayers++;
    this.world.part(Wishes).send(this.uid, kind, words);
    // A wish that fails here has still used its lantern, counted towards the milestones and been
    // sent.
    if (!this.world.chance.happens(offers[kind].luck)) return undefined;
    grant(this.world, this.uid, wanted);
    // The page takes id 0, which money has, for no reward.
    return { ...wanted, id: wanted.id || 1 };
  }

  record() {
    const { lanterns } = this;
    const special_act: PrayerStanding = {
      uid: this.uid,
      use_lantern_count: this.prayers,
      lantern_count_01: lanterns[1].value,
      lantern_count_02: lanterns[2].value,
      lantern_count_03: lanterns[3].value,
      lantern_rewards_01: offers[1].rewards,
      lantern_rewards_02: offers[2].rewards,
      lantern_rewards_03: offers[3].rewards,
      task_array_01: this.milestones.records(),
    };
    return { special_act };
  }

  /**
   * With 250 diamonds spent and a total of 1 lantern, floor(2.5) - 1 = 1 is due. The other 50 stay
   * in the tally and count towards the next one.
   */
  private get rabbitsDue(): number {
    return Math.floor(this.spent.value / DIAMONDS_A_LANTERN) - this.lanterns[3].total;
  }
}

export const activities: Activity[] = [
  { id: 53, name: "花灯祈愿", season: "lunarYear", join: (entry) => new LanternPrayer(entry) },
];
