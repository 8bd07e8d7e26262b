/*
 * Opens the clan challenge's three views; the ranking takes two named pictures, one on each side
 * of a tap on its toggle.
 */
import { moments } from "testing/moments";

export default moments({
  async ClanChallengeRankView(game, picture) {
    await game.open("ClanChallengeRankView");
    await picture("clans");
    await game.tap("toggle");
    await picture("members");
  },
  ClanChallengeRewardView: (game) => game.open("ClanChallengeRewardView"),
  ClanChallengeRule: (game) => game.open("ClanChallengeRule"),
});
