import { RewardType, type ActReward } from "./ActReward";

export const ROUNDS = 6;
export const SIGN_UP_COINS = 500;
/** For first place in each round; second place in a game of five gets half. */
export const ROUND_COINS = [100, 200, 400, 600, 1000, 1600] as const;
/** For each round of the clans' contest. */
export const ROUND_POINTS = [1, 1, 1, 2, 2, 5] as const;
/** For clearing the clans' contest. */
export const CLEARED_TITLE: ActReward = { type: RewardType.Title, id: 10625, days: 7 };

/** The first hour of a window in which contests are held, and its length. */
const [CONTEST_HOUR, CLAN_HOUR, HOURS] = [20, 19, 3];
/** At these hours a contest begins or ends. */
export const CONTEST_CHANGES = [CONTEST_HOUR, CLAN_HOUR].flatMap((hour) => [hour, hour + HOURS]);

/** Whether contests are open at that time of the server's. The clans' contest is held at weekends only. */
export function contestWindows(now: Pick<Date, "getDay" | "getHours">): {
  isContestTime: boolean;
  isClanTime: boolean;
} {
  const isIn = (first: number) => now.getHours() >= first && now.getHours() < first + HOURS;
  const isWeekend = now.getDay() === 0 || now.getDay() === 6;
  return { isContestTime: isIn(CONTEST_HOUR), isClanTime: isWeekend && isIn(CLAN_HOUR) };
}
