/*
 * Gives the shared rule popup the four rules of the gift box puzzle.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActChristmas", [
  "1、完成任务可获得拆盒机会，每个礼物盒里有一块拼图和50至200金币。",
  "2、点亮同一行或同一列的3块拼图，可领取该行或该列的奖励。",
  "3、圣诞倒计时结束后可拆开圣诞大礼一次：每块拼图加赠100金币，集齐3块、6块、9块拼图另有称号和头像框。",
  "4、一旦发现玩家通过不正当手段等技术参与活动，官方可清空回收奖励甚至封禁处理。",
]);
