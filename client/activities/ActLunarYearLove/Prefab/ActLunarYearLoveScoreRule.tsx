/*
 * Explains the usual ways to earn heart value, with today's total.
 */
import { scoreRulePopup, usualWays } from "client/activities/TeamUp/Blocks/popups";

export default scoreRulePopup(
  "ActLunarYearLove",
  "增加心动值",
  "今日已获得心动值：",
  usualWays("心动值", "#E0392C"),
);
