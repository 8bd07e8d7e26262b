/*
 * Declares the title and the entrance of the limited plan.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  titles: [prize.title(10176, "马上有福", "red", "horse-face")],
  entrances: [prize.entrance(12014, "一马当先", "red", "horse")],
};
