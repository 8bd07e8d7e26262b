/*
 * The rules popup, which a shared helper builds from the theme and these lines.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";

export default rulePopup("ActLunarYearPrayer", [
  "1、活动期间，登录、游玩和消耗钻石都可以获得花灯。",
  "2、写下4～10个字的心愿并选择奖励，放飞花灯后有机会获得该奖励；兔兔花灯必得。",
  "3、放飞的花灯所有玩家可见，点击花灯可以查看许愿的人。",
  "4、累计祈愿达到指定次数，可领取额外奖励。",
  "5、通过作弊等不正当手段获得的奖励将被收回，情节严重者将被封禁账号。",
]);
