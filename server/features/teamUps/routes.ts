/*
 * Serves two score logs, that of `PlayPairs` straight from its score, and at each day's end lets
 * `PromisedFrames` pay or schedule the frames due before the next midnight.
 */
import type { Routes } from "server/feature";
import { entrantOf } from "server/features/activities/mechanics";
import type { Listeners } from "server/progress";
import { Heartbeat } from "./heartbeat";
import { PlayPairs } from "./playPairs";
import { PromisedFrames } from "./rankPrizes";

export const routes: Routes = {
  "/act_api/get_520_love_value_log": (call) => entrantOf(call, Heartbeat).getActScoreLog(),
  "/act_api/get_520_score_log": (call) => ({ log_list: entrantOf(call, PlayPairs).score.log }),
};

export const listeners: Listeners = {
  dayEnded: ({ world }) => world.part(PromisedFrames).keepDue(),
};
