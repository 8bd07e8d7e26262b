/*
 * Gives the shared rule popup the carnival's rules, one string each.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActCarnival", [
  "1、活动期间升级礼包仅限购买一次",
  "2、完成每日任务后领取对应积分即可提升等级",
  "3、每100积分可升1级，最高30级",
  "4、一旦发现玩家通过不正当手段等技术刷等级，官方可清空积分甚至封禁处理",
]);
