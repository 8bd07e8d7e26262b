/*
 * Lists the Halloween prizes: one gift, one frame and one title.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  gifts: [prize.gift(2236, "捣蛋糖果", "candy", 20)],
  frames: [prize.frame(3236, "幽灵派对", "purple", "ghost", "candy")],
  titles: [prize.title(10236, "糖果大盗", "orange", "lollipop")],
};
