import type { tmproom } from "client/Scripts/Service/protobuf";

// The numbers that client and server must agree on: the centers announce them before the state arrives.

export const GRID_COUNT = 16;
export const CARD_MAX = 4;
export const BASE_MAX_LEVEL = 5;
export const MAX_ZADO_LEVEL = 9;
/** The corners: the bases of seats 1 to 4. */
export const baseGridIdList: readonly number[] = [1, 5, 9, 13];

export type WinCondition = Pick<tmproom.CoinGameInfo, "maxRound" | "maxCoin" | "baseLevel">;
export const UNLIMITED_ROUNDS = -1;

/** What the owner may choose from. */
export const winOptions: Record<"online" | "dev", Record<keyof WinCondition, readonly number[]>> = {
  online: {
    maxRound: [UNLIMITED_ROUNDS, 10, 20, 30],
    maxCoin: [20_000, 30_000, 50_000, 100_000, 200_000],
    baseLevel: [1, 2, 3, 4, 5],
  },
  dev: {
    maxRound: [UNLIMITED_ROUNDS, 3, 5, 10, 20, 30, 40],
    maxCoin: [3500, 4000, 5000, 8000, 15_000, 20_000, 30_000, 50_000, 100_000, 200_000],
    baseLevel: [1, 2, 3, 4, 5],
  },
};

const cost = (level: number) => (level <= 5 ? 800 * level : 4000 * (level - 4));

/** The toll on a base of that level. */
export const getTriggerBaseCost = cost;
/** The price of bringing a base up to that level. */
export const getUpgradeBaseCost = cost;

/** What a bomb takes from whoever sets it off. */
export function getDiziVive(level: number, doubleDamage = false): number {
  return cost(level) * (doubleDamage ? 2 : 1);
}

/** So many grids on along the ring road, or back. With `skipBases` the corners do not count. */
export function getNewGridId(gridId: number, steps: number, skipBases = false): number {
  let at = gridId;
  for (let left = Math.abs(steps); left > 0;) {
    at = ((at - 1 + Math.sign(steps) + GRID_COUNT) % GRID_COUNT) + 1;
    if (!skipBases || !baseGridIdList.includes(at)) left--;
  }
  return at;
}

/** Returns -1 for a number that is no seat. */
export function getHomeGridOfSeatNum(seat: number): number {
  return baseGridIdList[seat - 1] ?? -1;
}

/** Returns -1 for a grid that is no base. */
export function getSeatNumOfGridId(gridId: number): number {
  return baseGridIdList.indexOf(gridId) + 1 || -1;
}

export enum EBCoinRoundEvent {
  Undefined,
  /** Everybody draws two cards. */
  DrawCard,
  /** The lowest level of a base rises by one. */
  UpgradeBase_1,
  /** The lowest level rises a second time. */
  UpgradeBase_2,
}

/** What a round begins with. `baseLevel` is the one that the game started with. */
export function roundEventOf(round: number, baseLevel: number): EBCoinRoundEvent {
  if (round < 3 || round % 2 === 0) return EBCoinRoundEvent.Undefined;
  if (round === 5 && baseLevel < BASE_MAX_LEVEL) return EBCoinRoundEvent.UpgradeBase_1;
  if (round === 9 && baseLevel < BASE_MAX_LEVEL - 1) return EBCoinRoundEvent.UpgradeBase_2;
  return EBCoinRoundEvent.DrawCard;
}

/** The lowest level of a base after one of the two upgrades. */
export function levelAfter(event: EBCoinRoundEvent, baseLevel: number): number {
  return baseLevel + (event === EBCoinRoundEvent.UpgradeBase_1 ? 1 : 2);
}
