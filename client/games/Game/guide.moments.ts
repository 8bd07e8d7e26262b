/*
 * Walks through what a newcomer meets: the tutorial game, the welcome without it, the practice
 * game and the hints at a table. The guided ones let `followTheHand` do the steps and take a
 * picture at each, while the hints are brought up by playing chosen cards.
 */
import { CardType } from "client/Scripts/Service/Constant";
import { moments } from "testing/moments";
import { followTheHand, NEWCOMER, startPractice } from "./Scripts/Guide/testing";
import { atTable, playCard } from "./Scripts/testing";

export default moments({
  "tutorial first game": {
    uid: NEWCOMER,
    upTo: "greeted",
    async run(game, picture) {
      await followTheHand(game, (step) => picture(`step ${step}`));
      await game.until("NewbieTaskList");
      await game.advance(600);
      await picture("at home");
    },
  },

  /** For those who came by a friend's invitation, and so without the tutorial. */
  Welcome: {
    uid: NEWCOMER,
    upTo: "greeted",
    // Runs before the game does, so the player is already no tyro when greeted and gets the
    // Welcome screen instead of the tutorial.
    prepare: (world) => world.players.set(NEWCOMER, { is_tyro: false }),
    async run(game) {
      await game.until("Welcome");
      await game.advance(600);
    },
  },

  async "tutorial practice"(game, picture) {
    await startPractice(game);
    await followTheHand(game, (step) => picture(`step ${step}`));
  },

  async "tutorial hints"(game, picture) {
    await atTable(game, { hands: [[CardType.Shuffle, CardType.Prediction, CardType.Skip]] });
    await picture("odds");
    // Shuffle does not end the turn, which is why Prediction can be played next without any move
    // by another seat.
    await playCard(game, CardType.Shuffle);
    await game.advance(1200);
    await picture("turn goes on");
    await playCard(game, CardType.Prediction);
    await game.advance(1200);
    await picture("prediction");
  },
});
