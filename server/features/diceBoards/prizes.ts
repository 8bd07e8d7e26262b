/*
 * Defines the names and looks of the avatar frames and titles by id; the boards award some of them
 * under the same ids, such as title 10245 for a lunar lap.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  frames: [
    prize.frame(3242, "福到啦", "red", "firecracker", "tangerine"),
    prize.frame(3246, "冰雪王冠", "yellow", "crown", "snowflake"),
    prize.frame(3247, "极地企鹅", "blue", "penguin", "snowflake"),
    prize.frame(3248, "雪橇飞驰", "orange", "sled", "snowflake"),
    prize.frame(3249, "暖暖手套", "purple", "gloves", "snowflake"),
  ],
  titles: [
    prize.title(10245, "走大运", "red", "game-die"),
    prize.title(10246, "雪球高手", "blue", "snowflake"),
    prize.title(10129, "奇遇同行", "pink", "gloves"),
    prize.title(10247, "雪国旅伴", "purple", "sled"),
  ],
};
