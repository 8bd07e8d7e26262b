/*
 * Builds the page from the shared rebate layout, giving it the newYear tiers and two popup names.
 */
import { rebate } from "client/activities/Rebate/Blocks/offers";
import { tiers } from "client/activities/Rebate/Scripts/tiers";

export default rebate({
  theme: "ActNewYearRebate",
  tiers: tiers.newYear,
  rulePopup: "ActNewYearRebateRulePopup",
  rewardPopup: "ActNewYearRebateRewardPopup",
  showsEnd: true,
});
