/*
 * Lets an entrant of the love activity pass a leaf; the match itself reaches the player later,
 * through the records and a mail.
 */
import type { Routes } from "server/feature";
import { entrantOf } from "server/features/activities/mechanics";
import { LoveAction } from "./activities";
import { Leaves } from "./leaves";

export const routes: Routes = {
  "/act_api/act_77_start_match": (call) => {
    const { world, uid } = entrantOf(call, LoveAction);
    world.part(Leaves).pass(uid, call.fields.text("word"));
    return {};
  },
};
