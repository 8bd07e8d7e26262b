/*
 * Builds the national carnival page from the shared carnival layout; the price in the offer is
 * read from the pack, so they agree.
 */
import { carnival } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";

export default carnival({
  theme: "ActNationalCarnival",
  pack: packs.national,
  offer: `豪华礼包（${packs.national.yuan}元）`,
  rulePopup: "ActNationalCarnivalRulePopup",
  rewardPopup: "ActNationalCarnivalRewardPopup",
  frameColors: [0xff8c78, 0xe75a42],
});
