/*
 * Builds the lunar year rebate page from the shared rebate layout, giving it its tiers, popups and
 * the showsEnd option.
 */
import { rebate } from "client/activities/Rebate/Blocks/offers";
import { tiers } from "client/activities/Rebate/Scripts/tiers";

export default rebate({
  theme: "ActLunarYearRebate",
  tiers: tiers.lunarYear,
  rulePopup: "ActLunarYearRebateRulePopup",
  rewardPopup: "ActLunarYearRebateRewardPopup",
  showsEnd: true,
});
