/*
 * Sets up the states in which the activity's page, sheets and popups are pictured. An entry is
 * either a function that opens its view or an object that adds a season and a run.
 */
import { goods } from "server/economy";
import { winGames } from "server/features/activities/testing";
import { BLESS_WORDS, Leaves } from "server/features/blessWords/leaves";
import { moments } from "testing/moments";

export default moments({
  "ActPage ActLoveAction": {
    season: "qixi",
    toEnd: true,
    async run(game) {
      // One game won beforehand, so that the tasks show some progress.
      winGames(game.world, game.uid, 1);
      await game.open("ActPage", { targetActId: 26 });
    },
  },
  async ActLoveActionBlessTransfer(game, picture) {
    // Opened without the page, so the words and the count that the page would bring are given
    // here.
    await game.open("ActLoveActionBlessTransfer", { blessWordList: BLESS_WORDS, remain_match_count: 3 });
    await picture("closed");
    await game.tap("select");
    await picture("open");
  },
  ActLoveActionBlessRecords: {
    season: "qixi",
    async run(game) {
      const leaves = game.world.part(Leaves);
      leaves.pass(game.uid, BLESS_WORDS[1]!);
      leaves.pass(10_000_002, BLESS_WORDS[2]!);
      // The order matters: the other player passes after the first leaf and can answer it, this
      // one goes out later, and the third row stays unused.
      leaves.pass(game.uid, BLESS_WORDS[0]!);
      await game.open("ActLoveActionBlessRecords");
    },
  },
  ActLoveActionBlessSuccess: (game) => game.open("ActLoveActionBlessSuccess"),
  ActLoveActionRule: (game) => game.open("ActLoveActionRule"),
  ActLoveActionRewardPreview: (game) =>
    game.open("ActLoveActionRewardPreview", { rewardArray: [goods.coins(520)] }),
});
