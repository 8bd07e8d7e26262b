/*
 * Builds the popup of four tasks that earn dice, pairing each dice name with the tag at the same
 * index.
 */
import { diceTaskList } from "client/activities/DiceBoard/Blocks/popups";
import { DICE_GIFTS } from "client/activities/DiceBoard/Scripts/diceGifts";

export default diceTaskList({
  theme: "ActLunarYearSpecial",
  dice: ["普通骰子", "七彩骰子"],
  tags: ["任意步数", "固定步数"],
  taskCount: 4,
  rewardMessage: "领取成功",
  giftId: DICE_GIFTS.lunarYear,
  giftNote: "每收到5个该礼物可获得1个指定步数骰子",
});
