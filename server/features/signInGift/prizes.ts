/*
 * Designs the avatar frame and the title that the sign-in days give.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  frames: [prize.frame(3243, "五月花语", "pink", "tulip")],
  titles: [prize.title(10244, "全勤之星", "orange", "spiral-calendar")],
};
