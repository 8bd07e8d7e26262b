/*
 * Makes the popup on earning points.
 */
import { scoreRulePopup, usualWays } from "client/activities/TeamUp/Blocks/popups";

/**
 * The 3 follows two usual ways.
 */
const ways = [...usualWays("奇遇值", "#E0562C"), "3、每完成1圈雪球大战可增加300奇遇值"];

export default scoreRulePopup("ActWinterAdventure", "增加奇遇值", "今日已获得奇遇值：", ways, {
  hasLaps: true,
});
