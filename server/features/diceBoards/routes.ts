/*
 * Lets players move on the lunar board, and adds that board's reward to likes.
 */
import type { Routes } from "server/feature";
import { entrantOf, Programme } from "server/features/activities/mechanics";
import { likeRewards } from "server/features/profile/likes";
import { LunarYearBoard } from "./lunarYear";

// Runs once on import. A player without a lunar board gets an empty list.
likeRewards.push((world, uid) => world.part(Programme).find(uid, LunarYearBoard)?.rewardLike() ?? []);

export const routes: Routes = {
  "/act_api/do_move_step": (call) => {
    const { steps, rewards } = entrantOf(call, LunarYearBoard).ring.move(call.fields.whole("move_num"));
    return { move_step: steps, reward_array: rewards };
  },
};
