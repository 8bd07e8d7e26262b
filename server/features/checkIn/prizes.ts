/*
 * Declares the design of frame 3120, which the doubled seventh-day claim grants.
 */
import { prize, type Prizes } from "server/features/config/prizeDesigns";

export const prizes: Prizes = { frames: [prize.frame(3120, "全勤之星", "yellow", "glowing-star")] };
