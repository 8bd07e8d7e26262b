import { scoreRulePopup } from "client/activities/TeamUp/Blocks/popups";

export default scoreRulePopup("ActNationalTravel", "增加游玩值", "今日已获得游玩值:", [
  "1、组队成功后，双方所消耗的钻石均可累计为游玩值<color=#1598A8>（1钻石等于1游玩值）</color>",
  "2、每日共同游玩闪电狐、zorod以及vuv均可增加游玩值<color=#1598A8>（成功游玩1局游戏，双方均可增加30游玩值，每日每人最多可获得100游玩值）</color>",
]);
