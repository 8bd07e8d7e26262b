/*
 * Runs the music party for a couple on two currencies. Notes are the score that the base class
 * keeps, while tickets are a second score, earned by claiming tasks and spent on the lottery. Both
 * the lottery and the blessings can bring notes back as a reward. Blessings come in from the
 * couples' nests through a hook, not through a request of this activity.
 */
import { ACT_ID, type MusicRecord } from "client/activities/ActNewYearMusic/Scripts/record";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import { goods } from "server/economy";
import {
  Draw,
  gameTask,
  Score,
  signInTask,
  Tally,
  Tasks,
  type Entry,
  type Task,
} from "server/features/activities/mechanics";
import { gamesOf } from "./games";
import { Pair } from "./pair";
import { ringTasks } from "./ringTasks";

/**
 * Notes given as a reward are a token that carries this activity's id.
 */
const notes = (count: number) => goods.token(ACT_ID, count);

/** A daily task pays one ticket, the others three. */
const tasks: Task[] = [
  signInTask(1),
  gameTask(2, "classic"),
  gameTask(3, "diziVive"),
  gameTask(4, "rodUro"),
  { id: 5, desc: `累计玩20局${DisplayNames.Diru}`, counts: gamesOf("classic"), goal: 20 },
  { id: 6, desc: `累计玩10局${DisplayNames.RodUro}`, counts: gamesOf("rodUro"), goal: 10 },
  { id: 7, desc: `累计玩10局${DisplayNames.DiziVive}`, counts: gamesOf("diziVive"), goal: 10 },
  { id: 8, desc: "累计登录7天", counts: { signedIn: 1 }, goal: 7 },
];

/**
 * The weights add up to 100, so each reads as a percentage: 3 for the title, 20 for the notes. A
 * change to one shifts the chances of all.
 */
const prizes = [
  { reward: goods.title(10253, 3), weight: 3 },
  { reward: goods.avatarBox(3261, 1), weight: 5 },
  { reward: goods.giftCard(2253), weight: 8 },
  { reward: goods.diamonds(10), weight: 10 },
  { reward: goods.giftCard(2252), weight: 14 },
  { reward: notes(20), weight: 20 },
  { reward: goods.coins(500), weight: 10 },
  { reward: goods.coins(200), weight: 30 },
];

/**
 * Wrapped as objects with a `reward` to fit Draw, like the prizes above, but without weights.
 */
const blessings = [notes(10), goods.coins(100), goods.diamonds(2), goods.giftCard(2252)].map((reward) => ({
  reward,
}));
const REWARDED_BLESSINGS_A_DAY = 3;

export class NewYearMusic extends Pair {
  readonly tickets = new Score(this, { name: "抽奖券" });
  /**
   * Each list holds the rewards of one ring task: notes, and the same title with a larger second
   * number for the second task.
   */
  private readonly rings = ringTasks(
    this,
    [notes(131), goods.title(10253, 7)],
    [notes(520), goods.title(10253, 30)],
  );
  private readonly tasks = new Tasks(
    this,
    tasks.map((task) => ({ ...task, onClaim: () => this.tickets.add(task.daily ? 1 : 3, task.desc!) })),
  );
  private readonly machine = new Draw(this, prizes);
  private readonly blessings = new Draw(this, blessings);
  /**
   * It has no events to count, so only rewardBlessing raises it.
   */
  private readonly blessedToday = new Tally(this, {}, true);

  constructor(entry: Entry) {
    super(entry, { name: "音符", bond: "lovers", best: 66_600 });
  }

  record(): { special_act: MusicRecord } {
    return {
      special_act: {
        ...this.standing(),
        lottery_count: this.tickets.value,
        task_array_1: this.rings.records(),
        task_array_2: this.tasks.records(),
        lottery_rewards: prizes.map(({ reward }) => reward),
        bless_rewards: blessings.map(({ reward }) => reward),
      },
    };
  }

  override doLottery() {
    // Spending the ticket is handed over as a callback, so the draw itself calls for the payment.
    return { reward_array: [this.machine.draw(() => this.tickets.spend(1, "抽奖")).reward] };
  }

  /** Grants what a blessing brings, if it still brings something today. */
  rewardBlessing(): ActReward[] {
    // The count goes up before it is compared: the first three blessings of a day draw a reward,
    // and the fourth makes it 4 > 3 and brings nothing.
    return ++this.blessedToday.value > REWARDED_BLESSINGS_A_DAY ? [] : [this.blessings.draw().reward];
  }
}
