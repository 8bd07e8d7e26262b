/*
 * Supplies the rule popup's three paragraphs: double charm, daily tasks and misconduct.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActLunarYearLimit", [
  "1、活动期间，每个玩家收到指定钻石礼物时，魅力值将获得2倍，每个玩家每日可获得2倍魅力值上限为10000魅力值，V5等级及以上玩家可获得2倍魅力值上限为20000魅力值。",
  "2、在限定日期内完成当日任务，即可获得当日奖励。",
  "3、一旦发现玩家通过不正当手段等技术参与活动，官方可清空回收奖励甚至封禁处理。",
]);
