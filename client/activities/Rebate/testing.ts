/*
 * Lists the rebates with the season each is played in, and tells tests which button claims a tier.
 */
import type { Member } from "client/activities/Activity/testing";

/**
 * The order counts: the moments take the summer's rebate by index 1 and leave out the first for
 * the rule popups.
 */
export const rebates: Member[] = [
  { bundle: "ActRebate", id: 15, season: "may" },
  { bundle: "ActRebateSummer", id: 20, season: "summer" },
  { bundle: "ActLoveRebate", id: 24, season: "qixi" },
  { bundle: "ActNationalRebate", id: 30, season: "national" },
  { bundle: "ActHalloweenRebate", id: 35, season: "halloween" },
  { bundle: "ActWinterRebate", id: 39, season: "winter" },
  { bundle: "ActNewYearRebate", id: 44, season: "newYear" },
  { bundle: "ActLunarYearRebate", id: 49, season: "lunarYear" },
];

/** What claims the tier at a position, from 1, once it is reached. */
export function claimButton({ id }: Member, tier: number): string {
  // For id 15 the button is found by its caption and `tier` is ignored.
  return id === 15 ? "点击领取" : `tier${tier}/btn`;
}
