/*
 * Designs the star activity's three frames and its title; title 10227 is the one Sky.payOut gives.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  frames: [
    prize.frame(3137, "星辰之冠冠名", "yellow", "crown", "star"),
    prize.frame(3138, "星辰之冠", "purple", "glowing-star", "star"),
    prize.frame(3139, "星辰之约", "blue", "shooting-star"),
  ],
  titles: [prize.title(10227, "誓言之星", "purple", "glowing-star")],
};
