/*
 * Fills the shared rule popup with the rules of boxes, likes and dice. The limits are plain text
 * here, so changing them elsewhere does not change these lines.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";
import { DisplayNames } from "client/Scripts/Service/DisplayNames";

export default rulePopup("ActLunarYearSpecial", [
  `1、活动期间，每个玩家每日游玩${DisplayNames.product}游戏，即可拆盒一次，每日最多可拆盒3次，每次拆盒均可获得奖励`,
  "2、在游戏中给其余玩家点赞可随机获得以下奖励，每日仅触发3次，奖励可重复获得。",
  "3、活动期间完成任务即可获得任意步数骰子，点击投掷即可前进随机步数领取相应格奖励；赠送限定礼物可获得指定步数骰子； 玩家每完成一圈可领取限定称号3天；",
  "4、一旦发现玩家通过不正当手段等技术参与活动，官方可清空回收奖励甚至封禁处理。",
]);
