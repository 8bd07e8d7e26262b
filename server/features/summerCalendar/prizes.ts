import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  gifts: [prize.gift(2080, "冰淇淋", "soft-ice-cream")],
  titles: [prize.title(10049, "海滨度假", "blue", "beach-with-umbrella")],
};
