/*
 * Walks through the tabs of the top list, its two explanations and the popup that refills
 * strength, with a picture at each stop.
 */
import { goods, pay } from "server/economy";
import { Refills } from "server/features/strength/stock";
import { moments } from "testing/moments";

export default moments({
  TopListAlert: {
    uid: 10_000_004,
    async run(game, picture) {
      await game.tap("排行榜");
      await picture("charm");
      await game.tap("段位榜");
      await picture("tiers");
      await game.tap("战队榜");
      await picture("clans");
      // The seeded world has players to list, so the empty board needs a planned answer. It must
      // be in place before the tab is tapped.
      game.faults.answer("/user/get_rank_list_v2", { rank_data: { rank_list: [], my_rank: 0, my_score: 0 } });
      await game.tap("金币榜");
      await picture("nobody");
    },
  },
  async TopRewardRule(game) {
    await game.tap("排行榜");
    await game.tap("charm_reward");
  },
  CharmExplain: (game) => game.open("CharmExplain"),
  async SupplyStrengthAlert(game, picture) {
    // Refills are brought up to date before the payment, so that they cannot make up for it
    // afterwards. Paying 3 of 5 leaves the "2/5" that is tapped below.
    game.world.part(Refills).catchUp(game.uid);
    pay(game.world, game.uid, goods.strength(3));
    await game.tap("ModeZado");
    await game.tap("mode1v1/Content/stake3");
    await picture("lobby");
    await game.tap("2/5");
    await picture("popup");
  },
});
