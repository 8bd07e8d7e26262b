/*
 * Makes the winter rebate page with the shared builder, from the winter tiers and two popups.
 */
import { rebate } from "client/activities/Rebate/Blocks/offers";
import { tiers } from "client/activities/Rebate/Scripts/tiers";

export default rebate({
  theme: "ActWinterRebate",
  tiers: tiers.winter,
  rulePopup: "ActWinterRebateRulePopup",
  rewardPopup: "ActWinterRebateRewardPopup",
});
