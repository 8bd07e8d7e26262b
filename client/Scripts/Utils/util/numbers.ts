export const charmLevels = [
  4_000, 12_000, 30_000, 80_000, 160_000, 300_000, 500_000, 1_000_000, 2_000_000, 4_000_000, 7_000_000,
  10_000_000, 15_000_000, 22_000_000, 30_000_000, 40_000_000, 55_000_000,
];

/** The level for that much charm, from 1 to 18. */
export function getCharmLevel(charm: number | undefined): number {
  return 1 + charmLevels.filter((from) => (charm ?? 0) >= from).length;
}

const TITLES = ["青铜", "白银", "黄金", "铂金", "钻石", "大师", "王者"];

/** The ranked groups. */
export const MMR = {
  TITLES,
  getMedalLabel: (index: number): string | undefined => TITLES[index],
};

/** Half to one and a half of it: for pauses, so that not all players ask in the same second. */
export function around(value: number): number {
  return value * (0.5 + Math.random());
}

/** Both ends included. */
export function getRandomInt(min: number, max: number): number {
  return min + Math.floor(Math.random() * (max - min + 1));
}

export { clamp as numClamp } from "engine";
