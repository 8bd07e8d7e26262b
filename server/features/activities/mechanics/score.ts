import type { ActScoreLog } from "client/Scripts/Service/ActRecords";
import { RewardType } from "client/Scripts/Service/ActReward";
import { Refusal } from "server/feature";
import type { Entrant } from "../entrant";
import { count, Tally, type Counts } from "./tally";

/** A way to earn points. */
export interface Source {
  /** In the log: "组队游戏". */
  desc: string;
  counts: Counts;
  dailyCap?: number;
}

interface ScoreRules {
  /** As refusals and the log call it: "积分", "抽奖次数". */
  name: string;
  sources?: readonly Source[];
  /** The id of the `goods.token` that stands for these points in lists of rewards. */
  token?: number;
}

/** An activity's own points, tickets or chances: earned, spent and logged. */
export class Score {
  /** What is left. */
  value = 0;
  /** All that was earned. */
  total = 0;
  /** The newest first. */
  readonly log: ActScoreLog[] = [];
  /** What each source has given today. */
  readonly today: Tally[];
  private readonly name: string;

  constructor(
    private readonly entrant: Entrant,
    { name, sources = [], token }: ScoreRules,
  ) {
    this.name = name;
    this.today = sources.map(({ desc, counts, dailyCap = Infinity }) => {
      const given = new Tally(entrant, {}, true);
      count(entrant, counts, (worth) => {
        const gain = Math.min(worth, dailyCap - given.value);
        given.value += gain;
        this.add(gain, desc);
      });
      return given;
    });
    entrant.on("granted", ({ reward: { type, id, num = 1 } }) => {
      if (type === RewardType.UNDEFINED && id === token) this.add(num, "领取奖励");
    });
  }

  add(points: number, why: string): void {
    this.total += points;
    this.change(points, why);
  }

  /** All of the price, or a refusal. */
  spend(points: number, why: string): void {
    if (this.value < points) throw new Refusal(500, `${this.name}不足`);
    this.change(-points, why);
  }

  /** As if nothing had been earned; today's caps still hold. */
  clear(why: string): void {
    this.total = 0;
    this.change(-this.value, why);
  }

  private change(by: number, why: string): void {
    if (!by) return;
    this.value += by;
    const desc = `${why}，${this.name}${by > 0 ? "+" : ""}${by}`;
    this.log.unshift({
      id: this.log.length + 1,
      desc,
      change_number: by,
      update_time: this.entrant.world.calendar.seconds,
    });
  }
}
