/*
 * Describes the pictures to take of the winter page and its popups. Most moments set up the world,
 * open the page and tap their way to the popup.
 */
import { pageMoment } from "client/activities/Activity/testing";
import { beInvited, standOn, winter } from "client/activities/DiceBoard/testing";
import { BOTS } from "server/bots";
import { Partners } from "server/features/activities/mechanics";
import { winGames } from "server/features/activities/testing";
import type { Game } from "testing";
import { moments } from "testing/moments";

/**
 * A player without a partner, put on position 7 of the board.
 */
const alone = (...taps: string[]) => pageMoment(winter, (game) => standOn(game, winter, 7), ...taps);

/**
 * The same bot is the partner and the fellow player in both games, so the pair has something to
 * show.
 */
function teamUp({ world, uid }: Game): void {
  world.part(Partners).pair(uid, BOTS[2]!);
  winGames(world, uid, 2, [BOTS[2]!]);
}

export default moments({
  "ActPage ActWinterAdventure": { ...alone(), toEnd: true },
  "ActPage ActWinterAdventure team": {
    season: "winter",
    async run(game, picture) {
      // The team must exist before the page opens, so that the page is drawn with it.
      teamUp(game);
      await game.open("ActPage", { targetActId: winter.id });
      await game.tap("奇遇同行");
      await picture("pair", { toEnd: true });
    },
  },
  ActWinterAdventureRule: alone("rule"),
  ActWinterAdventureTaskList: alone("btn_getStep"),
  ActWinterAdventureDiceRoll: alone("btn_specify"),
  ActWinterAdventureRewardPreview: alone("cell4/reward"),
  ActWinterAdventureInviteeList: alone("奇遇同行", "邀请好友"),
  ActWinterAdventureInviterEmpty: alone("奇遇同行", "组队信息"),
  // Opened directly, without the page or an invitation being sent.
  ActWinterAdventureInviteSuccess: (game) => game.open("ActWinterAdventureInviteSuccess"),
  ActWinterAdventureInviterList: pageMoment(winter, beInvited, "奇遇同行", "组队信息"),
  ActWinterAdventureScoreRule: pageMoment(winter, teamUp, "奇遇同行", "增加奇遇值"),
  ActWinterAdventureScoreLog: pageMoment(winter, teamUp, "奇遇同行", "奇遇值明细"),
  ActWinterAdventureConfirmJoin: pageMoment(winter, teamUp, "奇遇同行", "解除组队"),
});
