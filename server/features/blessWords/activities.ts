/*
 * Runs the love activity, in which a player earns rewards from three sources: leaves exchanged
 * with others, blessings of couples' nests, and three tasks. LoveAction keeps the counts for nests
 * and tasks itself and reads the leaves from the shared Leaves part, where they are matched.
 * Claims and dots cover leaves and tasks together. Loading the module also hooks bless into the
 * rewards for blessing a nest.
 */
import { A_DAY, type BlessStanding } from "client/activities/ActLoveAction/Scripts/records";
import { LOVE_ACTION } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { goods, grant } from "server/economy";
import { Refusal } from "server/feature";
import {
  Entrant,
  Programme,
  Tally,
  Tasks,
  type Activity,
  type Task,
} from "server/features/activities/mechanics";
import { blessingRewards, type Nest } from "server/features/couples/nests";
import { BLESS_WORDS, Leaves } from "./leaves";

const { coins, diamonds, giftCard, propCard } = goods;

const NEST_REWARDS = [coins(52), coins(131), coins(520), diamonds(5), giftCard(2004, 1), propCard(1202, 1)];
const BLESSINGS_A_NEST = 10;
const BLESSING_LUCK = 0.4;
/** Comes with the last of a day's three tasks. */
const FULL_HOUSE = diamonds(10);

export class LoveAction extends Entrant {
  private readonly leaves = this.world.part(Leaves);
  /**
   * Names no event to count, so it moves only where bless raises it. The same holds for the
   * tallies of single nests and of claimed tasks.
   */
  private readonly nestRewards = new Tally(this, {}, true);
  /**
   * Keyed by the nest object itself, so a blessing counts towards the same tally only if the same
   * object is passed in.
   */
  private readonly blessings = new Map<Nest, Tally>();
  private readonly tasksClaimed = new Tally(this, {}, true);
  private readonly tasks = new Tasks(this, [
    this.task(7, `玩1局${DisplayNames.Diru}`, coins(200), ({ mode }) => mode === "classic"),
    this.task(8, "玩1局派对游戏", coins(300), ({ mode }) => mode === "diziVive" || mode === "rodUro"),
    this.task(9, "和有缘人玩1局游戏", giftCard(2004, 2), ({ mates, opponents }) =>
      [...mates, ...opponents].some((other) => this.leaves.hasMet(this.uid, other)),
    ),
  ]);

  override get dots(): number {
    // A leaf that was answered but not yet claimed adds one dot to those of the tasks.
    return super.dots + this.leaves.of(this.uid).filter(({ state }) => state === TaskState.FINISHED).length;
  }

  override claim(taskId: number) {
    // Leaves and tasks share one claim route. Leaf ids start at 101 and the tasks are 7 to 9, so
    // an id that matches no leaf is left to the base class.
    const leaf = this.leaves.of(this.uid).find(({ task_id }) => task_id === taskId);
    if (!leaf) return super.claim(taskId);
    if (leaf.state !== TaskState.FINISHED)
      throw new Refusal(500, leaf.state === TaskState.CLAIMED ? "奖励已领取" : "任务未完成");
    // The leaf is the very object that Leaves holds, so changing it here is what stops a second
    // claim.
    leaf.state = TaskState.CLAIMED;
    return { reward_info: grant(this.world, this.uid, coins(leaf.coin)) };
  }

  /** Answers what the blessing has won. */
  bless(nest: Nest): ActReward[] {
    const { chance } = this.world;
    const times = this.blessings.get(nest) ?? new Tally(this, {}, true);
    this.blessings.set(nest, times);
    // The count goes up first, even when the day's rewards are used up. Blessings 1 to 10 of a
    // nest may win, and the 11th wins nothing whatever the chance.
    const mayWin = ++times.value <= BLESSINGS_A_NEST && this.nestRewards.value < A_DAY;
    if (!mayWin || !chance.happens(BLESSING_LUCK)) return [];
    // Counts wins and not tries, so a blessing without luck leaves the day's rewards untouched.
    this.nestRewards.value++;
    return grant(this.world, this.uid, chance.pick(NEST_REWARDS));
  }

  record() {
    const match_info = this.leaves.of(this.uid);
    // The rewards and words are sent along from the same lists that the server draws from and
    // checks against.
    const special_act: BlessStanding = {
      uid: this.uid,
      bless_reward_count: this.nestRewards.value,
      remain_match_count: A_DAY - match_info.length,
      task_array: this.tasks.records(),
      match_info,
      bless_words: BLESS_WORDS,
      bless_reward: NEST_REWARDS,
    };
    return { special_act };
  }

  private task(id: number, desc: string, reward: ActReward, played: Task["counts"]["played"]): Task {
    // Runs at claim time. It must stay a function, because this.tasks is still being built when
    // this method is called. The third claim brings the count to 3, the number of rows, and adds
    // the full house to its own reward.
    const onClaim = () =>
      ++this.tasksClaimed.value === this.tasks.rows.length ? [reward, FULL_HOUSE] : [reward];
    return { id, desc, counts: { played }, daily: true, rewards: [reward], onClaim };
  }
}

// Runs once, on import. A player who has not joined the activity wins nothing.
blessingRewards.push((world, uid, nest) => world.part(Programme).find(uid, LoveAction)?.bless(nest) ?? []);

export const activities: Activity[] = [
  { id: LOVE_ACTION, name: "爱的行动", season: "qixi", join: (entry) => new LoveAction(entry) },
];
