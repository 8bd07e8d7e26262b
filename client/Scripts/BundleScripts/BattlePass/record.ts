import type { ActReward } from "client/Scripts/Service/ActReward";
import { SpecialGiftGoodsId, type TaskState } from "client/Scripts/Service/Constant";

export interface BattlePassInfo {
  /** Of the season, which lasts a calendar month. */
  act_id: number;
  day_task_array: TaskItem[];
  week_task_array: TaskItem[];
  /** One cell for each level from 1 to `max_level`, in order. */
  reward_array: RewardTaskItem[];
  /** What the limited pack gives on top. */
  plus_reward: ActReward[];
  /** The address of the skin's archive; empty for a season without one. */
  res_url: string;
  start_time_sec: number;
  end_time_sec: number;
  score: number;
  stage: BattlePassStage;
  week_score: number;
  max_level: number;
}

export interface TaskItem {
  task_id: number;
  desc: string;
  state: TaskState;
  reward_array: ActReward[];
  condition?: number;
}

export interface RewardTaskItem {
  task_id: number;
  state: TaskState;
  /** `Normal` is a free cell, `Special` one that needs a pack. */
  stage: BattlePassStage;
  /** The cell shows the first. */
  reward_array: ActReward[];
  token_level: number;
}

export enum BattlePassStage {
  Normal = 1,
  Special = 2,
  Plus = 3,
}

export enum PassTask {
  Visit = 1001,
  Play = 1002,
  Share = 1003,
  Win = 2001,
  ComeBack = 2002,
  SendGifts = 2003,
}

export const LEVEL_POINTS = 100;
export const WEEK_CAP = 1000;

/** Levels for money. */
export const levelOffers = [
  { count: 1, goodsId: SpecialGiftGoodsId.ActBPLevel_1 },
  { count: 5, goodsId: SpecialGiftGoodsId.ActBPLevel_5 },
  { count: 10, goodsId: SpecialGiftGoodsId.ActBPLevel_10 },
] as const;

export function seasonCap(maxLevel: number): number {
  return LEVEL_POINTS * (maxLevel + 1);
}

/** Where the points have brought the player. The last level's bar fills once more, up to the season's cap. */
export function standingOf({ score, max_level }: Pick<BattlePassInfo, "score" | "max_level">) {
  const isCapped = score >= seasonCap(max_level);
  const level = Math.min(max_level, Math.floor(score / LEVEL_POINTS));
  const points = isCapped ? LEVEL_POINTS : score % LEVEL_POINTS;
  return { level, points, isCapped, isFullLevel: level === max_level };
}

export function isUnlocked({ stage }: Pick<BattlePassInfo, "stage">): boolean {
  return stage === BattlePassStage.Special || stage === BattlePassStage.Plus;
}
