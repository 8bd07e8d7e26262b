/*
 * Sets up the summer page and its two popups for pictures, with check-ins and a won game prepared
 * beforehand.
 */
import { entrantOf } from "server/features/activities/mechanics";
import { winGames } from "server/features/activities/testing";
import { SummerCalendar } from "server/features/summerCalendar/activities";
import { moments } from "testing/moments";
import { getCheckinConfig } from "./Scripts/ActCoinSummerRewardConfig";

export default moments({
  "ActPage ActCoinSummer": {
    season: "summer",
    async run(game, picture) {
      // Days 4 and 7 are left out, so the calendar shows missed days beside checked ones.
      for (const day of [1, 2, 3, 5, 6, 8]) entrantOf(game, SummerCalendar).days.add(day);
      winGames(game.world, game.uid, 1);
      await game.open("ActPage", { targetActId: 21 });
      await picture("today");
      await game.drag("每日幸运抽奖", { by: { y: 600 }, ms: 3000 });
      await picture("calendar");
      // Back to yesterday, whose draw has been held.
      await game.tap("btnLeft");
      await picture("winners", { toEnd: true });
    },
  },
  ActCoinSummerRulePopup: (game) => game.open("ActCoinSummerRulePopup"),
  // The last reward, a title for 10 days.
  ActCoinSummerRewardPopup: (game) => game.open("ActCoinSummerRewardPopup", getCheckinConfig(3)),
});
