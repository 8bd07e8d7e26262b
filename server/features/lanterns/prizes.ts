/*
 * Declares the lantern event's gifts, title, frame and entrance; the gift, title and frame ids
 * match those in its offers.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = {
  gifts: [prize.gift(2233, "元宵", "dango", 20), prize.gift(2234, "孔明灯", "red-paper-lantern")],
  titles: [prize.title(10185, "灯火祈愿", "red", "red-paper-lantern")],
  frames: [prize.frame(3183, "玉兔呈祥", "pink", "rabbit-face", "red-paper-lantern")],
  entrances: [prize.entrance(12022, "花灯夜游", "red", "red-paper-lantern")],
};
