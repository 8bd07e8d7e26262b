/*
 * Sets up the states in which the new year special is pictured. Most start from the same board and
 * differ only in the taps that follow, while the thrown die and the popup after a like need
 * courses of their own.
 */
import { pageMoment } from "client/activities/Activity/testing";
import { lunarYear, standOn } from "client/activities/DiceBoard/testing";
import { goods } from "server/economy";
import { winGames } from "server/features/activities/testing";
import { moments } from "testing/moments";

/**
 * The taps are made on a page whose player stands on cell 0 and has won one game. Without taps the
 * page itself is the moment.
 */
const after = (...taps: string[]) =>
  pageMoment(
    lunarYear,
    (game) => {
      standOn(game, lunarYear, 0);
      // The game won provides the box that the tap on btn_open needs.
      winGames(game.world, game.uid, 1);
    },
    ...taps,
  );

export default moments({
  "ActPage ActLunarYearSpecial": { ...after(), toEnd: true },
  "ActPage ActLunarYearSpecial thrown": {
    season: "lunarYear",
    // The extra picture is taken 700 after the die appears, so the advance decides which instant
    // of the throw it shows.
    async run(game, picture) {
      standOn(game, lunarYear, 3);
      await game.open("ActPage", { targetActId: lunarYear.id });
      await game.tap("btn_random");
      await game.until("die");
      await game.advance(700);
      await picture("landed");
    },
  },
  ActLunarYearSpecialRulePopup: after("rule"),
  ActLunarYearSpecialGetStepPopup: after("btn_getStep"),
  ActLunarYearSpecialSpecifyStepPopup: after("btn_specify"),
  ActLunarYearSpecialRewardPopup: after("btn_open"),
  "ActLunarYearSpecialRewardPopup by a like": (game) =>
    game.open("ActLunarYearSpecialRewardPopup", { rewardList: [goods.coins(188)], tiggerAct: true }),
});
