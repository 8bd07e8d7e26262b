/*
 * Fills the shared rule popup with the rules for flipping, lines and finale.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActMidAutumn", [
  "1、完成任务可获得翻牌机会，每次翻牌可获得100金币和随机一种月饼。",
  "2、点亮同一行或同一列的3种月饼，可领取该行或该列的奖励。",
  "3、赏月倒计时结束后可赏月一次：每种月饼加赠100金币，集齐3种、6种、9种月饼另有称号和头像框。",
  "4、一旦发现玩家通过不正当手段等技术参与活动，官方可清空回收奖励甚至封禁处理。",
]);
