/*
 * Builds the rebate page from the shared rebate block, with the qixi tiers and this activity's own
 * popups.
 */
import { rebate } from "client/activities/Rebate/Blocks/offers";
import { tiers } from "client/activities/Rebate/Scripts/tiers";

export default rebate({
  theme: "ActLoveRebate",
  tiers: tiers.qixi,
  rulePopup: "ActLoveRebateRulePopup",
  rewardPopup: "ActLoveRebateRewardPopup",
  lockedCaption: "立即领取",
  describesOffer: true,
});
