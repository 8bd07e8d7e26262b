/*
 * Designs the summer check-in's one title, number 10049.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  titles: [prize.title(10049, "海滨度假", "blue", "beach-with-umbrella")],
};
