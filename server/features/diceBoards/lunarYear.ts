/*
 * Runs a player's lunar year board: a ring of rewards, daily boxes earned by playing, and lucky
 * rewards for likes. Boxes and likes draw from the same weighted list of surprises, while dice,
 * tasks and laps are left to the ring.
 */
import type { LunarBoard } from "client/activities/ActLunarYearSpecial/Scripts/ActLunarYearSpecialView";
import { SURPRISES } from "client/activities/ActLunarYearSpecial/Scripts/surprises";
import { DICE_GIFTS } from "client/activities/DiceBoard/Scripts/diceGifts";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { goods, grant } from "server/economy";
import { Refusal } from "server/feature";
import { Entrant, signInTask, Tally } from "server/features/activities/mechanics";
import type { SentGift } from "server/progress";
import { Ring } from "./ring";

const { avatarBox, coins, diamonds, giftCard, title } = goods;

/** The daily limit both of boxes and of rewards for likes. */
const MOST_A_DAY = 3;
const LIKE_CHANCE = 0.5;
/**
 * Takes the place of a task id in `claim`, so boxes are opened through the same call as tasks.
 */
const A_BOX = -1;

const luckyGifts = ({ giftId, num }: SentGift) => (giftId === DICE_GIFTS.lunarYear ? num : 0);

export class LunarYearBoard extends Entrant {
  readonly ring = new Ring(this, {
    cells: [
      coins(888),
      coins(100),
      giftCard(2001, 2),
      diamonds(6),
      coins(200),
      giftCard(2002),
      avatarBox(3242, 3),
      coins(100),
      giftCard(2004),
      coins(300),
      diamonds(18),
      giftCard(2003),
      coins(200),
    ],
    moreTasks: [signInTask(4)],
    gifts: { sentGift: luckyGifts, receivedGift: luckyGifts },
    onLap: () => [title(10245, 3)],
  });
  private readonly games = new Tally(this, { played: 1 }, true);
  private readonly opened = new Tally(this, {}, true);
  private readonly luckyLikes = new Tally(this, {}, true);

  record(): { special_act: LunarBoard } {
    const { ring } = this;
    return {
      special_act: {
        cur_position: ring.position,
        cur_round: ring.laps,
        favour_count: this.luckyLikes.value,
        game_count: this.boxesLeft + this.opened.value,
        remain_game_reward: this.boxesLeft,
        normal_step_count: ring.ordinary.value,
        advance_step_count: ring.coloured,
        step_rewards: ring.cells,
        task_array: ring.tasks.records(),
      },
    };
  }

  /**
   * Adds the unopened boxes to whatever the base class already counts.
   */
  override get dots(): number {
    return super.dots + this.boxesLeft;
  }

  override claim(taskId: number) {
    if (taskId !== A_BOX) return super.claim(taskId);
    // After the third box `boxesLeft` is 0 as well, so this test must come first to give the right
    // message.
    if (this.opened.value === MOST_A_DAY) throw new Refusal(500, "今日拆盒次数已用完");
    if (!this.boxesLeft) throw new Refusal(500, "玩1局游戏即可拆盒");
    this.opened.value++;
    return { reward_info: this.surprise() };
  }

  rewardLike(): ActReward[] {
    // At the limit no chance is drawn. A like that fails the draw leaves the count as it is, so
    // only lucky ones use up the limit.
    if (this.luckyLikes.value === MOST_A_DAY || !this.world.chance.happens(LIKE_CHANCE)) return [];
    this.luckyLikes.value++;
    return this.surprise();
  }

  /**
   * With 5 games played and 1 box opened this is min(3, 5) - 1 = 2.
   */
  private get boxesLeft(): number {
    return Math.min(MOST_A_DAY, this.games.value) - this.opened.value;
  }

  private surprise(): ActReward[] {
    const { world, uid } = this;
    return grant(
      world,
      uid,
      world.chance.weighted(SURPRISES, (one) => SURPRISES.length - SURPRISES.indexOf(one)),
    );
  }
}
