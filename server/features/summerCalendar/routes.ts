/*
 * Answers who won a given day's lucky draw, and pays the winners when a day ends.
 */
import type { Routes } from "server/feature";
import { entrantOf, Programme } from "server/features/activities/mechanics";
import type { Listeners } from "server/progress";
import { SummerCalendar } from "./activities";
import { LuckyDraws } from "./luckyDraws";

export const routes: Routes = {
  "/act_api/get_lottery_result": (call) => {
    const { world } = entrantOf(call, SummerCalendar);
    return { result_array: world.part(LuckyDraws).winnersOf(call.fields.whole("index")) };
  },
};

export const listeners: Listeners = {
  // Turns the day into the activity's own, counted from 1: with firstDay 200, day 202 becomes 3.
  dayEnded: ({ world, day }) => world.part(LuckyDraws).payOut(day - world.part(Programme).firstDay + 1),
};
