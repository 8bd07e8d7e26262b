import type { CellRewards } from "client/activities/DiceBoard/Scripts/DiceBoardView";
import { GIFTS_A_DIE } from "client/activities/DiceBoard/Scripts/diceGifts";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { grant } from "server/economy";
import { Refusal } from "server/feature";
import {
  gameTask,
  Score,
  Tally,
  Tasks,
  type Counts,
  type Entrant,
  type Task,
} from "server/features/activities/mechanics";

interface RingRules {
  /** The reward of each cell, the start first. */
  cells: readonly ActReward[];
  /** Tasks beside the daily game of each mode. Each task gives an ordinary die. */
  moreTasks?: readonly Task[];
  /** Counts the gifts that earn coloured dice. */
  gifts: Counts;
  /** Called for each lap; what it answers is granted. */
  onLap(): ActReward[];
}

/** A player's piece on a ring of rewards, and their dice. */
export class Ring {
  readonly ordinary: Score;
  readonly tasks: Tasks;
  position = 0;
  laps = 0;
  private readonly gifts: Tally;
  private colouredThrown = 0;

  constructor(
    private readonly entrant: Entrant,
    private readonly rules: RingRules,
  ) {
    const tasks = [
      gameTask(1, "classic"),
      gameTask(2, "diziVive"),
      gameTask(3, "rodUro"),
      ...(rules.moreTasks ?? []),
    ];
    this.ordinary = new Score(entrant, { name: "骰子" });
    this.tasks = new Tasks(
      entrant,
      tasks.map((task) => ({ ...task, onClaim: () => this.ordinary.add(1, "完成任务") })),
    );
    this.gifts = new Tally(entrant, rules.gifts);
  }

  get coloured(): number {
    return Math.floor(this.gifts.value / GIFTS_A_DIE) - this.colouredThrown;
  }

  get cells(): CellRewards[] {
    return this.rules.cells.map((reward, id) => ({ id, reward_array: [reward] }));
  }

  /** Throws an ordinary die when `chosen` is 0, else spends a coloured one on that many steps. */
  move(chosen: number): { steps: number; rewards: ActReward[] } {
    const { world, uid } = this.entrant;
    const { cells, onLap } = this.rules;
    if (chosen < 0 || chosen > 6) throw new Refusal(400, "参数错误: move_num");
    if (!chosen) this.ordinary.spend(1, "投掷");
    else if (this.coloured) this.colouredThrown++;
    else throw new Refusal(500, "七彩骰子不足");
    const steps = chosen || world.chance.between(1, 6);
    const endsLap = this.position + steps >= cells.length;
    this.position = (this.position + steps) % cells.length;
    if (endsLap) this.laps++;
    return { steps, rewards: grant(world, uid, cells[this.position]!, ...(endsLap ? onLap() : [])) };
  }
}
