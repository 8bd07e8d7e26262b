/*
 * Describes the frames and titles given on the paid side of the carnival tracks. They come in
 * pairs, one for each look that rowsOf is called with: look 1 gives frame 3201 and title 10201.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

/**
 * A new look needs an entry in both lists, since rowsOf works out the ids by adding to 3200 and
 * 10200.
 */
export const prizes: Prizes = {
  frames: [
    prize.frame(3201, "夏日海风", "blue", "beach-with-umbrella", "spiral-shell"),
    prize.frame(3202, "鹊桥相会", "pink", "dove", "two-hearts"),
    prize.frame(3203, "普天同庆", "red", "party-popper", "star"),
    prize.frame(3204, "南瓜灯", "orange", "jack-o-lantern", "bat"),
    prize.frame(3205, "暖冬", "blue", "snowman-without-snow", "snowflake"),
    prize.frame(3206, "跨年夜", "purple", "clinking-glasses"),
    prize.frame(3207, "鸿运当头", "red", "red-envelope", "red-paper-lantern"),
  ],
  titles: [
    prize.title(10201, "冲浪高手", "blue", "water-wave"),
    prize.title(10202, "甜蜜暴击", "pink", "heart-with-arrow"),
    prize.title(10203, "假期玩家", "orange", "balloon"),
    prize.title(10204, "捣蛋鬼", "purple", "ghost"),
    prize.title(10205, "冬日暖阳", "yellow", "hot-beverage"),
    prize.title(10206, "一起跨年", "red", "fireworks"),
    prize.title(10207, "福气满满", "red", "firecracker"),
  ],
};
