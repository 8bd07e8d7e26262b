/*
 * Makes the dice task popup with three tasks, and names the gift that can bring the special dice.
 */
import { diceTaskList } from "client/activities/DiceBoard/Blocks/popups";
import { DICE_GIFTS } from "client/activities/DiceBoard/Scripts/diceGifts";

export default diceTaskList({
  theme: "ActWinterAdventure",
  dice: ["雪球骰子", "七彩骰子"],
  taskCount: 3,
  rewardMessage: "恭喜获得雪球骰子",
  giftId: DICE_GIFTS.winter,
  giftNote: "每送出5个该礼物可随机获得1个七彩骰子",
});
