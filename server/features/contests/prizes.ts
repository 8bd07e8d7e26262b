/*
 * Lists the titles that the contests add to the prize designs, each with its colour and icon.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  titles: [
    prize.title(10621, "冠军战队", "red", "trophy"),
    prize.title(10622, "王牌战队", "purple", "crossed-swords"),
    prize.title(10623, "十强战队", "blue", "shield"),
    prize.title(10624, "热血战队", "orange", "fire"),
    prize.title(10625, "六连胜", "yellow", "crown"),
  ],
};
