/*
 * Makes the summer rebate's rule popup, one string for each numbered rule.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActRebateSummer", [
  "1、活动期间每位用户可享受充值优惠20次，每次均可获得额外20%钻石",
  "2、活动期间每充值10元可获得一次抽奖机会，每个用户最多可获得10次机会",
  "3、玩家累计充值到一定金额可领取额外奖励",
  "4、一旦发现玩家通过不正当手段等技术参与活动，官方可进行处置甚至封禁处理",
]);
