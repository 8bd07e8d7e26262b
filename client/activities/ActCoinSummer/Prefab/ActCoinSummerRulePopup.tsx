/*
 * Gives the shared rule popup the five rules of the summer check-in.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActCoinSummer", [
  "1、完成每日打卡任务，即可领取50金币。",
  "2、每天从已打卡的玩家中随机抽取20名，每人获得10000金币。",
  "3、累计打卡达到指定次数，可领取额外奖励。",
  "4、幸运大奖自动发放，获奖玩家会在活动页公布，并收到系统消息。",
  "5、通过作弊等不正当手段获得的奖励将被收回，情节严重者将被封禁账号。",
]);
