/*
 * Designs for the prizes of the return store; the ids 3244, 3245 and 10248 must match those in its
 * draw pool and shop.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  gifts: [prize.gift(2143, "时光沙漏", "hourglass-done", 200)],
  frames: [
    prize.frame(3057, "星河独角兽", "purple", "unicorn", "star"),
    prize.frame(3053, "深海之歌", "blue", "spouting-whale", "spiral-shell"),
    prize.frame(3244, "樱花信使", "pink", "cherry-blossom"),
    prize.frame(3245, "森林小鹿", "green", "deer", "herb"),
  ],
  titles: [prize.title(10248, "时光旅人", "purple", "hourglass-done")],
};
