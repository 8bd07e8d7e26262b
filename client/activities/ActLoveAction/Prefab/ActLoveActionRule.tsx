/*
 * Builds the rule popup from fixed paragraphs; the daily limits are written out in them and do not
 * follow A_DAY.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActLoveAction", [
  "1、祝福情侣小窝有机会获得奖励。每个小窝每天最多祝福10次，小窝数量不限，每天最多获得3次奖励。",
  "2、每天有3片草叶，0点刷新。每片草叶可传递1次祝福，并随机匹配一位玩家；匹配成功可领取奖励，与TA玩1局游戏还有额外奖励。",
  "3、完成行动3的游戏任务可领取奖励，当天完成全部3个任务可领取全部奖励。",
  "4、通过作弊等不正当手段获得的奖励将被收回，情节严重者将被封禁账号。",
]);
