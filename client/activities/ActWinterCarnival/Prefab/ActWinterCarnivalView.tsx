/*
 * Makes the winter carnival page with the shared builder; the winter pack also sets the price in
 * the offer.
 */
import { carnival } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";

export default carnival({
  theme: "ActWinterCarnival",
  pack: packs.winter,
  offer: `购买礼包(${packs.winter.yuan}元)`,
  rulePopup: "ActWinterCarnivalRulePopup",
  rewardPopup: "ActWinterCarnivalRewardPopup",
  frameColors: [0xf56381, 0xe74263],
});
