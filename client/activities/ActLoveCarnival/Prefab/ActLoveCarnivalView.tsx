/*
 * Builds the login carnival's page from the shared carnival block and the qixi pack.
 */
import { carnival } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";

/**
 * The price in the offer is read from the same pack, so the two cannot differ.
 */
export default carnival({
  theme: "ActLoveCarnival",
  pack: packs.qixi,
  offer: `豪华礼包（${packs.qixi.yuan}元）`,
  rulePopup: "ActLoveCarnivalRulePopup",
  rewardPopup: "ActLoveCarnivalRewardPopup",
  frameColors: [0xffc26c, 0xff9940],
});
