/*
 * Builds the Halloween rebate page from the shared block, its own tiers and its two popups.
 */
import { rebate } from "client/activities/Rebate/Blocks/offers";
import { tiers } from "client/activities/Rebate/Scripts/tiers";

export default rebate({
  theme: "ActHalloweenRebate",
  tiers: tiers.halloween,
  rulePopup: "ActHalloweenRebateRulePopup",
  rewardPopup: "ActHalloweenRebateRewardPopup",
});
