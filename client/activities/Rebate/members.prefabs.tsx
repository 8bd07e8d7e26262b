/*
 * Makes the prefabs of the festivals that differ only in a row of settings. `prefabOf` picks page
 * or popup by the end of the path, and the festival's key serves as its theme and as the stem of
 * its popups' names.
 */
import type { Prefab } from "engine";
import { rewardPopup, rulePopup } from "client/activities/Activity/Blocks/popups";
import { rebate, type RebateMember } from "./Blocks/offers";
import { rebateRules } from "./Scripts/rules";
import { tiers } from "./Scripts/tiers";

/**
 * The omitted fields are derived from the key.
 */
type Row = Omit<RebateMember, "theme" | "rulePopup" | "rewardPopup">;

/** One row makes a festival's page; posters.art.ts has its pictures. */
const festivals = {
  ActLoveRebate: { tiers: tiers.qixi, lockedCaption: "立即领取", describesOffer: true },
  ActNationalRebate: { tiers: tiers.national },
  ActHalloweenRebate: { tiers: tiers.halloween },
  ActWinterRebate: { tiers: tiers.winter },
  ActNewYearRebate: { tiers: tiers.newYear, showsEnd: true },
  ActLunarYearRebate: { tiers: tiers.lunarYear, showsEnd: true },
} satisfies Record<string, Row>;

/**
 * Any path that ends in neither popup's suffix yields the page.
 */
export default function prefabOf(theme: keyof typeof festivals, path: string): Prefab {
  if (path.endsWith("RulePopup")) return rulePopup(theme, rebateRules);
  if (path.endsWith("RewardPopup")) return rewardPopup(theme);
  // `as const` keeps the names literal, so they are checked as known views.
  const popups = { rulePopup: `${theme}RulePopup`, rewardPopup: `${theme}RewardPopup` } as const;
  return rebate({ ...festivals[theme], theme, ...popups });
}
