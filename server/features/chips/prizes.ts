/*
 * Declares the designs of the frame and title among the lottery prizes.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  frames: [prize.frame(3218, "招财猫", "red", "cat-face", "coin")],
  titles: [prize.title(10238, "招财纳福", "yellow", "money-bag")],
};
