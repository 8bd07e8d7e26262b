/*
 * Helps the tests and moments of single activities. One helper turns a member, a way to advance
 * the player and some taps into a moment of the activity page; the other reads the red dot from an
 * activity's tab.
 */
import type { SeasonName } from "server/features/activities/seasons";
import type { Game } from "testing";
import type { Moment } from "testing/moments";
import type { ActivityTab } from "./Scripts/Page/ActivityTab";

export interface Member {
  bundle: string;
  id: number;
  season: SeasonName;
}

/** The activity's page after `advance` has brought the player some way, and after some taps in it. */
export function pageMoment(
  { bundle, id, season }: Member,
  advance: (game: Game) => unknown,
  ...taps: string[]
): Moment {
  return {
    season,
    async run(game) {
      await advance(game);
      await game.open("ActPage", { targetActId: id });
      // Taps run one after the other, since a later target may appear only through an earlier one.
      // They are looked up inside the activity's bundle, so equal names elsewhere on the page
      // don't interfere.
      for (const target of taps) await game.tap(target, { in: bundle });
    },
  };
}

export function hasTabDot(game: Game, actId: number): boolean {
  const tabs = game.find("ActPage/tabs").all<ActivityTab>("ActivityTab");
  // The page must be open and have a tab for this id; otherwise this throws rather than answering
  // false.
  return tabs.find((tab) => tab.actId === actId)!.redDot.active;
}
