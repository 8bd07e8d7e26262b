/*
 * Builds the New Year carnival from the shared track layout. The pack and the price on its button
 * both come from `packs.newYear`, so they cannot disagree.
 */
import { carnival } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";

export default carnival({
  theme: "ActNewYearCarnival",
  pack: packs.newYear,
  offer: `购买礼包(${packs.newYear.yuan}元)`,
  rulePopup: "ActNewYearCarnivalRulePopup",
  rewardPopup: "ActNewYearCarnivalRewardPopup",
  frameColors: [0xf58ba1, 0xe74263],
  cursorColors: [0xf58ba1, 0xff7c66],
  cursor2Colors: [0xf74268, 0xc54e3a],
  showsEnd: true,
});
