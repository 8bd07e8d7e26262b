/*
 * Brings the game into the states in which the views of the prayer activity are pictured. The page
 * and the sending popup are reached by opening act 53 as a player does; the other popups are
 * opened directly.
 */
import { moments } from "testing/moments";
import { taskRewardArray } from "./Scripts/records";

export default moments({
  "ActPage ActLunarYearPrayer": {
    season: "lunarYear",
    toEnd: true,
    async run(game) {
      await game.open("ActPage", { targetActId: 53 });
      await game.advance(5000);
    },
  },
  ActLunarYearPrayerSendLanternPopup: {
    season: "lunarYear",
    // A lantern has to be chosen before the prayer button leads to the popup.
    async run(game) {
      await game.open("ActPage", { targetActId: 53 });
      await game.tap("lantern1");
      await game.tap("btn_prayer");
      await game.tap("choice/reward", { nth: 1 });
    },
  },
  ActLunarYearPrayerGetLanternPopup: (game) => game.open("ActLunarYearPrayerGetLanternPopup"),
  ActLunarYearPrayerRulePopup: (game) => game.open("ActLunarYearPrayerRulePopup"),
  // Index 5 is the last milestone reward, the avatar box for seven days.
  ActLunarYearPrayerRewardPopup: (game) =>
    game.open("ActLunarYearPrayerRewardPopup", { reward: taskRewardArray[5] }),
});
