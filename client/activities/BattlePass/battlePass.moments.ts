/*
 * Sets up the states in which the pass page and its popups are shown. Most go through `page`,
 * which makes progress on the server's side, enters the pass and then taps its way to a popup. The
 * others start without that progress.
 */
import { winGames } from "server/features/activities/testing";
import { Passes } from "server/features/battlePass/passes";
import type { Game } from "testing";
import { moments, type Moment } from "testing/moments";
import { enterPass } from "./Scripts/testing";

/** The page of a player at level 6, after these taps. */
function page(date: string, ...taps: string[]): Moment {
  return {
    season: "qixi",
    date: `2026-${date}T15:00`,
    async run(game) {
      // Progress is made before the page opens, so that the page has it from the start.
      advance(game);
      await enterPass(game);
      for (const target of taps) await game.tap(target);
    },
  };
}

function advance({ world, uid }: Game): void {
  const pass = world.part(Passes).of(uid);
  winGames(world, uid, 3);
  pass.addPoints(630);
  for (const id of [2, 4, 1001]) pass.claim(id);
}

export default moments({
  BattlePassView: page("03-04"),
  "BattlePassView tasks": page("07-10", "toggle_bg"),
  "BattlePassView new": { season: "qixi", date: "2026-10-31T15:00", run: enterPass },
  "BattlePassView without a skin": {
    season: "qixi",
    async run(game) {
      // The player's real record is kept but for two fields, and the answer is planned before the
      // page asks for it.
      const record = game.world.part(Passes).of(game.uid).record();
      game.faults.answer("/battle_api/get_battle_info", { ...record, score: 3000, res_url: "" });
      await enterPass(game);
    },
  },
  BattlePassPreRewardPopup: {
    season: "qixi",
    async run(game) {
      await game.tap("menu/BattlePass");
      await game.until("进入新周期");
    },
  },
  BattlePassRulePopup: page("03-04", "aside/rule"),
  BattlePassBuyLevelPopup: page("12-10", "购买等级", "买10级"),
  BattlePassUnlockGiftPopup: page("03-04", "解锁高级奖励"),
  BattlePassClaimPopup: page("03-04", "解锁高级奖励", "¥68购买"),
});
