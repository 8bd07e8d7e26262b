/*
 * Explains how 游玩值 is earned, with a caption for today's total.
 */
import { scoreRulePopup, usualWays } from "client/activities/TeamUp/Blocks/popups";

export default scoreRulePopup(
  "ActNationalTravel",
  "增加游玩值",
  "今日已获得游玩值:",
  usualWays("游玩值", "#1598A8"),
);
