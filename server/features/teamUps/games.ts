import type { Counts } from "server/features/activities/mechanics";
import type { GameMode } from "server/progress";

/** Counts each game of these modes once. */
export function gamesOf(...modes: GameMode[]): Counts {
  return { played: ({ mode }) => modes.includes(mode) };
}
