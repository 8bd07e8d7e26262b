/*
 * Turns the activity's rules into a popup. Rule 3 takes its thresholds from LEVEL_SCORES, so the
 * text follows a change of the levels.
 */
import { rulePopup } from "client/activities/Activity/Blocks/popups";
import { LEVEL_SCORES } from "../Scripts/ActLoveSkyConfig";

export default rulePopup("ActLoveSky", [
  "1、活动期间，使用了【缪斯宇宙】戒指的情侣可以命名一颗星星，命名后所有玩家可见。",
  "2、命名后，情侣每消耗100钻石可获得100星辰值，并生成10点星光；其他玩家每领取1点星光，情侣可获得1点星辰值。",
  `3、星辰值达到${LEVEL_SCORES.join("、")}时，星星会更加闪耀。`,
  "4、每点击1次星光可获得1钻石，每位玩家2小时内最多获得3钻石。",
  "5、星星按星辰值排名，上榜玩家可获得奖励。",
  "6、解除情侣关系会清空星辰值，重新绑定后从零开始。",
  "7、称号和前十名的头像框将在活动结束后发放。",
  "8、作弊可能被清空星辰值或封禁账号。",
]);
