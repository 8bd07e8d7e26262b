/*
 * Runs a season for teams of friends, whose joint points open a row of cities while two ring tasks
 * give each player extra rewards. Points, partner and invitations come from `Pair`; only the
 * goals, the rewards and the record are added here.
 */
import type { TravelRecord } from "client/activities/ActNationalTravel/Scripts/ActNationalTravelView";
import { goods } from "server/economy";
import { Thresholds, type Entry } from "server/features/activities/mechanics";
import { Pair } from "./pair";
import { ringTasks } from "./ringTasks";

/**
 * The ids follow from the position, 1 to 6, so inserting a city would renumber those after it.
 */
const cities = [
  { goal: 60, reward: goods.coins(500) },
  { goal: 300, reward: goods.giftCard(2201) },
  { goal: 999, reward: goods.diamonds(30) },
  { goal: 2000, reward: goods.giftCard(2103) },
  { goal: 5200, reward: goods.title(10250, 15) },
  { goal: 9999, reward: goods.giftCard(2102, 2) },
].map(({ goal, reward }, at) => ({ id: at + 1, goal, desc: `${goal}游玩值`, rewards: [reward] }));

export class Travel extends Pair {
  /**
   * It measures the pair's sum: 40 points and the partner's 25 make 65, which reaches the first
   * goal of 60 for both.
   */
  private readonly route = new Thresholds(this, () => this.total, cities);
  private readonly rings = ringTasks(
    this,
    [goods.token(this.activity.id, 131), goods.title(10250, 3)],
    [goods.token(this.activity.id, 520), goods.title(10250, 7), goods.giftCard(2103)],
  );

  constructor(entry: Entry) {
    super(entry, { name: "游玩值", bond: "friends", best: 28_800 });
  }

  record(): { special_act: TravelRecord } {
    const task_array = [...this.route.records(), ...this.rings.records()];
    return { special_act: { ...this.standing(), invite_uids: this.inviters, task_array } };
  }
}
