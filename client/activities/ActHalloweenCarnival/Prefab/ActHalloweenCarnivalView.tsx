/*
 * Builds the Halloween carnival page from the shared carnival block. The offer text reads its
 * price from the same pack that is passed in.
 */
import { carnival } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";

export default carnival({
  theme: "ActHalloweenCarnival",
  pack: packs.halloween,
  offer: `购买礼包(${packs.halloween.yuan}元)`,
  rulePopup: "ActHalloweenCarnivalRulePopup",
  rewardPopup: "ActHalloweenCarnivalRewardPopup",
  frameColors: [0xff8c78, 0xe75a42],
});
