import { BetLevel, GamePlayType, MatchType } from "./Constant";
import type { CurrencyType } from "./Enums";

export const STRENGTH = { most: 5, refillSeconds: 900, pack: 3, packDiamonds: 5 } as const;

export interface StrengthRecord {
  /** `last_get_time` is the second of the last refill. */
  strength_info: { strength: number; last_get_time: number };
  video_count: number;
}

/** Classic matches at the two upper stakes cost strength, except 3v3. */
export function costsStrength(team: {
  gameType: number | null;
  matchType: number | null;
  betLevel: number;
}): boolean {
  const { gameType, matchType, betLevel } = team;
  return gameType === GamePlayType.Diru && betLevel > BetLevel.Level2 && matchType !== MatchType.Team3v3;
}

declare module "client/Scripts/Service/RouteTable" {
  interface RouteTable {
    "/user/strength_supply_depot": { answer: StrengthRecord };
    "/user/buy_strength": { answer: { balance: { currency_type: CurrencyType; amount: number } } };
  }
}
