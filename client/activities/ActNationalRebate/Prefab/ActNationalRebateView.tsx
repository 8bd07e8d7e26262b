/*
 * Builds the national rebate page from the shared rebate layout with its own tiers and popups.
 */
import { rebate } from "client/activities/Rebate/Blocks/offers";
import { tiers } from "client/activities/Rebate/Scripts/tiers";

export default rebate({
  theme: "ActNationalRebate",
  tiers: tiers.national,
  rulePopup: "ActNationalRebateRulePopup",
  rewardPopup: "ActNationalRebateRewardPopup",
});
