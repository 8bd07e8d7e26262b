/*
 * Lists the screens of this activity that can be brought up in a known state: the page when fresh
 * and after thirty draws, and the popups that are reached from there by a tap. The draws are made
 * directly on the server's part, so no animation has to run first.
 */
import { pageMoment } from "client/activities/Activity/testing";
import { Programme } from "server/features/activities/programme";
import { Returns } from "server/features/returnStore/activities";
import type { Game } from "testing";
import { moments } from "testing/moments";

const store = { bundle: "ActLimiteStore", id: 41, season: "winter" } as const;

function drawThirty({ world, uid }: Game): void {
  const returns = world.part(Programme).find(uid, Returns)!;
  // Thirty draws cost 300 diamonds, which leaves plenty for the ten that the last moment draws.
  world.players.get(uid).diamond = 1000;
  returns.bind(1);
  returns.doLottery({ count: 30 });
  returns.bind(2);
}

const after = (...taps: string[]) => pageMoment(store, drawThirty, ...taps);

export default moments({
  "ActPage ActLimiteStore fresh": pageMoment(store, () => {}),
  "ActPage ActLimiteStore": { ...after(), toEnd: true },
  ActLimiteStoreRulePopup: after("rule"),
  ActLimiteStoreChooseRewardPopup: after("btn_change"),
  ActLimiteStoreDetailsPopup: after("btn_lottery_log"),
  ActLimiteStorePreviewRewardPopup: after("bound"),
  ActLimiteStoreRewardPopup: after("milestone"),
  "ActLimiteStoreRewardPopup of ten": {
    season: store.season,
    // Draws through the page itself, because this popup opens only after an answer and the spin.
    // It waits for the popup's button before letting the screen settle.
    async run(game) {
      drawThirty(game);
      await game.open("ActPage", { targetActId: store.id });
      await game.tap("抽10次");
      await game.until("开心收下");
      await game.settle();
    },
  },
});
