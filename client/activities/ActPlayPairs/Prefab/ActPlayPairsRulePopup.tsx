/*
 * Hands the rules to the shared popup, one string per rule.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActPlayPairs", [
  "1、完成作战任务、邀请新玩家加入游戏均可获得积分，每日任务0点刷新。",
  "2、小窝玩伴双方完成任务，每人都可额外获得20%的积分。",
  "3、没有玩伴也可以单人参与活动。",
  "4、积分可用于抽奖和兑换，限量奖励兑完即止。",
]);
