import { BattlePassStage, PassTask } from "client/Scripts/BundleScripts/BattlePass/record";
import type { ActReward } from "client/Scripts/Service/ActReward";
import { goods } from "server/economy";

/** What changes with the time of year: the skin, and the permanent prizes, which nobody owns from the start. */
export interface Edition {
  skin: "spring" | "summer" | "autumn" | "winter";
  /** At the first level. */
  scene: number;
  /** At the last level. */
  gameCard: number;
  /** In the limited pack. */
  avatarBox: number;
}

export const editions: readonly Edition[] = [
  { skin: "winter", scene: 4005, gameCard: 14004, avatarBox: 3009 },
  { skin: "spring", scene: 4003, gameCard: 14019, avatarBox: 3004 },
  { skin: "summer", scene: 4002, gameCard: 14011, avatarBox: 3006 },
  { skin: "autumn", scene: 4004, gameCard: 14024, avatarBox: 3005 },
];

/** `month` is the calendar's running number. Winter begins with December. */
export function editionOf(month: number): Edition {
  return editions[Math.floor(((month + 1) % 12) / 3)]!;
}

export const MAX_LEVEL = 30;

const points = (num: number) => goods.token(0, num);
const free = (reward: ActReward) => ({ stage: BattlePassStage.Normal, reward });
const special = (reward: ActReward) => ({ stage: BattlePassStage.Special, reward });

/** One for each level. */
export function cellsOf({ scene, gameCard }: Edition): { stage: BattlePassStage; reward: ActReward }[] {
  const { coins, diamonds, giftCard, propCard } = goods;
  /** Nine levels whose amounts grow from stretch to stretch. */
  const stretch = (times: number, dress: ActReward) => [
    free(coins(300 * times)),
    special(diamonds(20 * times)),
    free(giftCard(2001, 3 * times)),
    special(dress),
    free(propCard(1, times)),
    special(coins(2000 * times)),
    special(giftCard(2010, times)),
    free(diamonds(5 * times)),
    special(propCard(1203, 2 * times)),
  ];
  return [
    special(goods.scene(scene)),
    ...stretch(1, goods.bubble(11006, 30)),
    ...stretch(2, goods.title(10904, 30)),
    ...stretch(3, goods.partyAnim(12006, 30)),
    free(goods.avatarBox(3007, 7)),
    special(goods.gameCard(gameCard)),
  ];
}

export function plusRewardsOf({ avatarBox }: Edition): ActReward[] {
  return [goods.avatarBox(avatarBox), points(1000)];
}

export interface Task {
  id: PassTask;
  desc: string;
  /** 0 is finished from the start. */
  goal: number;
  rewards: ActReward[];
}

export const dailyTasks: readonly Task[] = [
  { id: PassTask.Visit, desc: "每日登录", goal: 0, rewards: [points(30)] },
  { id: PassTask.Play, desc: "完成3局游戏", goal: 3, rewards: [points(50), goods.coins(200)] },
  { id: PassTask.Share, desc: "分享1次游戏", goal: 1, rewards: [points(30), goods.coins(100)] },
];

export const weeklyTasks: readonly Task[] = [
  { id: PassTask.Win, desc: "赢得8局游戏", goal: 8, rewards: [points(150), goods.coins(800)] },
  { id: PassTask.ComeBack, desc: "累计登录5天", goal: 5, rewards: [points(100), goods.coins(500)] },
  { id: PassTask.SendGifts, desc: "送出10个礼物", goal: 10, rewards: [points(100), goods.coins(500)] },
];
