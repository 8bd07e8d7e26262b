/*
 * Explains the two ways to earn notes: diamonds that the couple spends, and games played together
 * each day.
 */
import { markup } from "engine";
import { scoreRulePopup, SCORING_GAMES } from "client/activities/TeamUp/Blocks/popups";

export default scoreRulePopup("ActNewYearMusic", "增加音符", "今日已获得音符：", [
  markup`<color=#7A7AFB>1、组队成功后，双方所消耗的钻石均可累计为音符</color>（1钻石等于1音符）`,
  markup`<color=#7A7AFB>2、每日共同游玩${SCORING_GAMES}均可增加音符</color>（成功游玩1局以上游戏均可增加30音符，每日最多可获得100音符）`,
]);
