/*
 * Builds the party's rule popup from three fixed lines.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActHalloweenParty", [
  "1、活动期间，完成任务即可领取对应奖励。",
  "2、每日任务每天0点刷新；累计任务完成后不再刷新。",
  "3、通过作弊等不正当手段获得的奖励将被收回，情节严重者将被封禁账号。",
]);
