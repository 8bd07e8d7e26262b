import type { ActivityItem, ActivityType } from "client/Scripts/Service/ActRecords";
import type { ActReward } from "client/Scripts/Service/ActReward";
import type { AnswerOf } from "client/Scripts/Service/RouteTable";
import { Refusal } from "server/feature";
import type { Deeds } from "server/progress";
import type { World } from "server/world";
import type { SeasonName } from "./seasons";

/** A line of what a feature's `activities.ts` exports as `activities`. */
export interface Activity {
  id: number;
  /** On its tab. */
  name: string;
  season: SeasonName;
  /** A special activity, unless it says otherwise. */
  type?: ActivityType;
  /** For pages that show the server's rule text. */
  rules?: string;
  /** Called once for each player. */
  join(entry: Entry): Entrant;
  /** For what it changes for everybody while it runs. */
  begin?(world: World): void;
  end?(world: World): void;
}

export interface Entry {
  world: World;
  uid: number;
  activity: Activity;
}

/** Anything with rewards to claim by task id. */
export interface Board {
  has(taskId: number): boolean;
  /** Grants and answers the rewards, or refuses. */
  claim(taskId: number): ActReward[];
  readonly claimable: number;
}

type Answer<Route extends string> = Omit<AnswerOf<`/act_api/${Route}`>, "red_dot_num">;

/**
 * One player's part in one activity. A subclass keeps mechanics in its fields, which count the player's deeds and
 * serve the claims by themselves, and writes the record that its page is drawn from.
 */
export abstract class Entrant {
  readonly world: World;
  readonly uid: number;
  readonly activity: Activity;
  readonly boards: Board[] = [];
  private readonly hearers: [kind: keyof Deeds, hear: (deed: never) => void][] = [];

  constructor({ world, uid, activity }: Entry) {
    this.world = world;
    this.uid = uid;
    this.activity = activity;
  }

  /** The activity's own members of its record. */
  abstract record(): Partial<ActivityItem>;

  /** The activities that have one of these answer the route of that name; the red dots are added. */
  doLottery?(asked: { count: number; moveNum: number }): Answer<"do_lottery">;
  doExchange?(exchangeId: number): Answer<"do_exchange">;
  getActRank?(): Answer<"get_act_rank">;
  getActScoreLog?(): Answer<"get_act_score_log">;
  getLotteryLog?(): Answer<"get_lottery_log">;

  /** How many things the player could take now. */
  get dots(): number {
    return this.boards.reduce((sum, board) => sum + board.claimable, 0);
  }

  /** Serves both claim routes. */
  claim(taskId: number): Answer<"recv_task_reward"> {
    const board = this.boards.find((one) => one.has(taskId));
    if (!board) throw new Refusal(500, "任务不存在");
    return { reward_info: board.claim(taskId) };
  }

  /** Hears of the player's deeds while the activity runs. */
  on<Kind extends keyof Deeds>(kind: Kind, hear: (deed: Deeds[Kind]) => void): void {
    this.hearers.push([kind, hear]);
  }

  tell<Kind extends keyof Deeds>(kind: Kind, deed: Deeds[Kind]): void {
    for (const [wanted, hear] of this.hearers) if (wanted === kind) hear(deed as never);
  }
}
