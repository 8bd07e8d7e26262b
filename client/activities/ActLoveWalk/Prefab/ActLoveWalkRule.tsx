/*
 * Holds the rules of the token activity as a popup of numbered paragraphs.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup(
  "ActLoveWalk",
  [
    "1、本活动需与小窝玩伴共同参与，活动期间小窝绑定门槛下降至777守护值。",
    "2、双方完成活动任务即可获得七夕信物，信物达到一定数量可解锁对应事件并领取奖励。",
    "3、活动期间使用戒指可获得额外奖励。",
    "4、活动期间上新两款戒指礼盒和三款礼物。",
    "5、一旦发现玩家通过不正当手段刷信物，官方可清空信物甚至封禁处理。",
  ],
  "活 动 规 则",
);
