/*
 * Sets up the shared carnival page with this theme's pack, popups and colours. The price in the
 * offer is read from the same pack the page gets, so the two agree.
 */
import { carnival } from "client/activities/Carnival/Blocks/track";
import { packs } from "client/activities/Carnival/Scripts/packs";

export default carnival({
  theme: "ActLunarYearCarnival",
  pack: packs.lunarYear,
  offer: `购买礼包(${packs.lunarYear.yuan}元)`,
  rulePopup: "ActLunarYearCarnivalRulePopup",
  rewardPopup: "ActLunarYearCarnivalRewardPopup",
  frameColors: [0xd3975c, 0xff8c3a],
  cursorColors: [0xf6a75a, 0xfea72b],
  cursor2Colors: [0xd3975c, 0xff8c3a],
  hasRims: true,
  showsEnd: true,
});
