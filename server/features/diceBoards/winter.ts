/*
 * Combines a ring of rewards with an activity for two partners. Dice move the piece and laps pay a
 * title, plus shared-activity points while there is a partner. The record sent to the client
 * merges the pair's standing with the state of the ring, and throws arrive through `doLottery`.
 */
import type { Adventure } from "client/activities/ActWinterAdventure/Scripts/ActWinterAdventure";
import { ACT_ID, TaskRewardConfig } from "client/activities/ActWinterAdventure/Scripts/config";
import { DICE_GIFTS } from "client/activities/DiceBoard/Scripts/diceGifts";
import { goods } from "server/economy";
import type { Entry } from "server/features/activities/mechanics";
import { Pair } from "server/features/teamUps/pair";
import { ringTasks } from "server/features/teamUps/ringTasks";
import { Ring } from "./ring";

const { avatarBox, coins, diamonds, giftCard, title } = goods;

const points = (num: number) => goods.token(ACT_ID, num);

export class WinterAdventure extends Pair {
  readonly ring: Ring = new Ring(this, {
    cells: [
      coins(666),
      coins(100),
      giftCard(2001),
      coins(200),
      diamonds(5),
      giftCard(2002),
      coins(100),
      giftCard(2009, 2),
      coins(300),
      diamonds(10),
      coins(100),
      giftCard(2003),
      coins(200),
      avatarBox(3205, 1),
      giftCard(2004),
      coins(100),
      diamonds(20),
      coins(500),
    ],
    gifts: { sentGift: ({ giftId, num }) => (giftId === DICE_GIFTS.winter ? num : 0) },
    // It has to be an arrow function, since the ring calls it detached from its rules. The partner
    // is looked up at each lap. From cell 15 of 18 a throw of 5 ends on cell 2: that cell's gift
    // card is granted together with the title.
    onLap: () => [title(10246, 3), ...(this.partner ? [points(300)] : [])],
  });
  private readonly ringTasks = ringTasks(this, ...TaskRewardConfig);

  constructor(entry: Entry) {
    super(entry, { name: "奇遇值", bond: "friends", best: 52000 });
    // Only the lap count starts again; the position and the dice stay. The ring already exists
    // here, because fields are set as soon as `super` returns.
    this.on("leftPartner", () => (this.ring.laps = 0));
  }

  record(): { special_act: Adventure } {
    const { ring } = this;
    return {
      special_act: {
        ...this.standing(),
        task_array: this.ringTasks.records(),
        invite_uids: this.inviters,
        normal_lottery_count: ring.ordinary.value,
        advance_lottery_count: ring.coloured,
        lottery_task_array: ring.tasks.records(),
        lottery_array: ring.cells,
        cur_position: ring.position,
        lottery_round: ring.laps,
      },
    };
  }

  override doLottery({ moveNum }: { moveNum: number }) {
    const { steps, rewards } = this.ring.move(moveNum);
    return { rand_num: steps, reward_array: rewards };
  }
}
