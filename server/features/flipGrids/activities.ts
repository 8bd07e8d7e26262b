/*
 * Defines two seasonal activities that share the `Grid` mechanics and differ only in their rules:
 * the tasks, the coins that come with a chip and the prizes. Each entry gets a `Grid` of its own
 * from `join`.
 */
import { CHIP_COINS } from "client/activities/ActChristmas/Scripts/chips";
import { CHRISTMAS_PRIZES, MOON_PRIZES } from "client/activities/FlipGrid/Scripts/finalePrizes";
import { gameTask, signInTask, type Activity, type Task } from "server/features/activities/mechanics";
import { Grid, type GridRules } from "./grid";

const everyDay: Task[] = [
  gameTask(2, "classic"),
  gameTask(3, "diziVive"),
  gameTask(4, "rodUro"),
  { id: 5, desc: "每日送出1次礼物", counts: { sentGift: 1 }, daily: true },
];
const recharge: Task = { id: 9, desc: "充值任意金额", counts: { paid: 1 } };

const midAutumn: GridRules = {
  chance: "翻牌机会",
  tasks: [
    signInTask(1),
    ...everyDay,
    { id: 6, desc: "累计登录3天", counts: { signedIn: 1 }, goal: 3 },
    { id: 7, desc: "累计获胜5局", counts: { played: ({ won }) => won }, goal: 5 },
    { id: 8, desc: "添加1位好友", counts: { befriended: 1 } },
    recharge,
  ],
  coinsOf: () => 100,
  prizes: MOON_PRIZES,
};

/**
 * Two chances for signing in, one for each of the four daily tasks and three for paying: claiming
 * each once gives nine, enough for the whole grid.
 */
const christmas: GridRules = {
  chance: "拆盒机会",
  tasks: [{ ...signInTask(1), chances: 2 }, ...everyDay, { ...recharge, chances: 3 }],
  // Chip ids run from 1 to 9, the array from 0.
  coinsOf: (chipId) => CHIP_COINS[chipId - 1]!,
  prizes: CHRISTMAS_PRIZES,
};

export const activities: Activity[] = [
  { id: 32, name: "中秋团圆夜", season: "national", join: (entry) => new Grid(entry, midAutumn) },
  { id: 46, name: "圣诞工厂", season: "newYear", join: (entry) => new Grid(entry, christmas) },
];
