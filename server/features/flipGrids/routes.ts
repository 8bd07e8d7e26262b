/*
 * Hands two requests to the caller's own `Grid`: one opens a cell, the other takes the finale.
 */
import type { Routes } from "server/feature";
import { entrantOf } from "server/features/activities/mechanics";
import { Grid } from "./grid";

export const routes: Routes = {
  "/act_api/act_10_do_lottery": (call) => entrantOf(call, Grid).flip(),
  "/act_api/act_10_enjoy_moon": (call) => ({ reward_info: entrantOf(call, Grid).takeFinale() }),
};
