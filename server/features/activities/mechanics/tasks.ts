import type { CombineTaskItem } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { TaskState } from "client/Scripts/Service/Constant";
import { grant } from "server/economy";
import { Refusal } from "server/feature";
import type { Board, Entrant } from "../entrant";
import { Tally, type Counts } from "./tally";
import { taskState } from "./taskState";

/** A reward that is due once a number has reached `goal`. */
export interface Threshold {
  id: number;
  goal?: number;
  desc?: string;
  rewards?: ActReward[];
  /** Can be claimed anew each day. */
  daily?: boolean;
  /** Runs at the claim. What it answers is granted in place of `rewards`: a random count of gift cards, say. */
  onClaim?(): ActReward[] | void;
}

export interface Task extends Threshold {
  counts: Counts;
}

abstract class Goals<Row extends Threshold> implements Board {
  private readonly claims: Map<Row, Tally>;

  constructor(
    private readonly entrant: Entrant,
    readonly rows: readonly Row[],
    /** Answers a refusal while even finished rows cannot be claimed. */
    private readonly lock?: () => string | undefined,
  ) {
    this.claims = new Map(rows.map((row) => [row, new Tally(entrant, {}, row.daily)]));
    entrant.boards.push(this);
  }

  protected abstract progressOf(row: Row): number;

  /** As pages get them. `progress` stops at the goal. */
  records(): (CombineTaskItem & { progress: number })[] {
    return this.rows.map((row) => {
      const { id, desc = "", goal = 1, rewards = [] } = row;
      const progress = Math.min(goal, this.progressOf(row));
      return {
        task_id: id,
        desc,
        state: this.stateOf(row),
        reward_array: rewards,
        condition: goal,
        progress,
      };
    });
  }

  get claimable(): number {
    return this.lock?.() ? 0 : this.rows.filter((row) => this.stateOf(row) === TaskState.FINISHED).length;
  }

  has(taskId: number): boolean {
    return this.rows.some(({ id }) => id === taskId);
  }

  claim(taskId: number): ActReward[] {
    const row = this.rows.find(({ id }) => id === taskId)!;
    const refusals = {
      [TaskState.UNFINISHED]: "任务未完成",
      [TaskState.FINISHED]: this.lock?.(),
      [TaskState.CLAIMED]: "奖励已领取",
    };
    const refusal = refusals[this.stateOf(row)];
    if (refusal) throw new Refusal(500, refusal);
    const rewards = row.onClaim?.() ?? row.rewards ?? [];
    this.claims.get(row)!.value = 1;
    return grant(this.entrant.world, this.entrant.uid, ...rewards);
  }

  private stateOf(row: Row): TaskState {
    return taskState(this.progressOf(row) >= (row.goal ?? 1), this.claims.get(row)!.value > 0);
  }
}

/** A task list: each row counts deeds of its own. */
export class Tasks extends Goals<Task> {
  private readonly tallies: Map<number, Tally>;

  constructor(entrant: Entrant, rows: readonly Task[], lock?: () => string | undefined) {
    super(entrant, rows, lock);
    this.tallies = new Map(rows.map(({ id, counts, daily }) => [id, new Tally(entrant, counts, daily)]));
  }

  /** For progress that is no deed. */
  advance(taskId: number, by = 1): void {
    this.tallies.get(taskId)!.value += by;
  }

  protected progressOf({ id }: Task): number {
    return this.tallies.get(id)!.value;
  }
}

/** Rewards along one number: days signed in, yuan paid, a pair's score. */
export class Thresholds extends Goals<Threshold> {
  constructor(
    entrant: Entrant,
    private readonly reached: () => number,
    rows: readonly Threshold[],
    lock?: () => string | undefined,
  ) {
    super(entrant, rows, lock);
  }

  protected progressOf(): number {
    return this.reached();
  }
}
