/*
 * Hands the chosen reward_id to the caller's own entry in the activity, where `bind` checks it.
 */
import type { Routes } from "server/feature";
import { entrantOf } from "server/features/activities/mechanics";
import { Returns } from "./activities";

export const routes: Routes = {
  "/act_api/act_resell_set_lottery_reward": (call) => {
    entrantOf(call, Returns).bind(call.fields.whole("reward_id"));
    return {};
  },
};
