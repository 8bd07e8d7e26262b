/*
 * Fetches the pass record, claims rewards and decides whether a red dot is due. The dot checks
 * judge the record they are given, not `battleInfo`, and a claim does not itself update that
 * field.
 */
import { TaskState } from "client/Scripts/Service/Constant";
import { command, request } from "client/Scripts/Service/http";
import { PassTask, standingOf, WEEK_CAP, type BattlePassInfo } from "./record";

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    /** Refused while no pass runs. */
    "/battle_api/get_battle_info": { answer: BattlePassInfo };
    "/battle_api/recv_reward": {
      fields: { act_id: number; task_id: number; is_recv_all: boolean; is_level_reward: boolean };
      answer: object;
    };
  }
}

const isClaimable = ({ state }: { state: TaskState }) => state === TaskState.FINISHED;

export class ApiBattlePass {
  /** The last record that arrived. */
  static battleInfo: BattlePassInfo | null = null;

  static async getBattleInfo() {
    const result = await request("/battle_api/get_battle_info");
    // The first element is the error. After a failure the former record stays, and the caller
    // still gets the error.
    if (!result[0]) this.battleInfo = result[1];
    return result;
  }

  static receiveReward(act_id: number, task_id: number, is_recv_all = false, is_level_reward = false) {
    return command("/battle_api/recv_reward", { act_id, task_id, is_recv_all, is_level_reward });
  }

  static isNew(info: BattlePassInfo): boolean {
    return this.hasRewardRedPoint(info) || this.hasTaskRedPoint(info);
  }

  static hasRewardRedPoint({ reward_array }: BattlePassInfo): boolean {
    return reward_array.some(isClaimable);
  }

  /** The daily visit gives nothing but points, so it raises no dot once a cap is reached. */
  static hasTaskRedPoint(info: BattlePassInfo): boolean {
    // With a `max_level` of 50 the season's cap is 100 * 51 = 5100, so a score of 5100 or a
    // `week_score` of 1000 ends earning.
    const canEarn = !standingOf(info).isCapped && info.week_score < WEEK_CAP;
    // Once capped, a finished Visit is dropped, but a finished Play still raises the dot.
    const daily = info.day_task_array.filter(({ task_id }) => canEarn || task_id !== PassTask.Visit);
    return [...daily, ...info.week_task_array].some(isClaimable);
  }
}
