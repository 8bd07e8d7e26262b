/*
 * Designs for the frames and titles of the invitation feature; 3123 and 10040 are also drawn from
 * the boxes, so those ids must match.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  frames: [
    prize.frame(3123, "呼朋唤友", "green", "love-letter"),
    prize.frame(3124, "人气之星", "yellow", "crown", "star"),
    prize.frame(3125, "邀请官", "purple", "megaphone"),
  ],
  titles: [
    prize.title(10039, "金牌邀请官", "yellow", "megaphone"),
    prize.title(10040, "社交达人", "pink", "love-letter"),
  ],
};
