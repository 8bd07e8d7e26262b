/*
 * Sets up the scenes in which the party's page and popups are pictured.
 */
import { comeBack, winGames } from "server/features/activities/testing";
import { moments } from "testing/moments";
import { partyRewards } from "./Scripts/records";

export default moments({
  "ActPage ActHalloweenParty": {
    season: "halloween",
    async run(game, picture) {
      comeBack(game.world, game.uid, 4);
      // Finishes the solo game task, so that its button can be claimed below.
      winGames(game.world, game.uid, 3);
      await game.open("ActPage", { targetActId: 36 });
      await picture("half-way");
      await game.tap("task1/btn");
      await game.tap("开心收下");
      await picture("claimed", { toEnd: true });
    },
  },
  ActHalloweenPartyRulePopup: (game) => game.open("ActHalloweenPartyRulePopup"),
  // The third row has two rewards, so this pictures the popup's wide layout with the smaller row.
  ActHalloweenPartyRewardPopup: (game) => game.open("ActHalloweenPartyRewardPopup", partyRewards[2]),
});
