import { scoreRulePopup } from "client/activities/TeamUp/Blocks/popups";

export default scoreRulePopup("ActLunarYearLove", "增加心动值", "今日已获得心动值：", [
  "1、组队成功后，双方所消耗的钻石均可累计为心动值<color=#E0392C>（1钻石等于1心动值）</color>",
  "2、每日共同游玩闪电狐、zorod以及vuv均可增加心动值<color=#E0392C>（成功游玩1局游戏，双方均可增加30心动值，每日每人最多可获得100心动值）</color>",
]);
