import { CardType } from "client/Scripts/Service/Constant";
import { moments } from "testing/moments";
import { followTheHand, NEWCOMER, startPractice } from "./Scripts/Guide/testing";
import { atTable, playCard } from "./Scripts/testing";

export default moments({
  "Welcome after the tutorial": {
    uid: NEWCOMER,
    upTo: "greeted",
    async run(game, picture) {
      await followTheHand(game, (step) => picture(`step ${step}`));
      await game.until("Welcome");
      await game.advance(600);
      await picture("at home");
    },
  },

  async "tutorial practice"(game, picture) {
    await startPractice(game);
    await followTheHand(game, (step) => picture(`step ${step}`));
  },

  async "tutorial hints"(game, picture) {
    await atTable(game, { hands: [[CardType.Shuffle, CardType.Prediction, CardType.Skip]] });
    await picture("odds");
    await playCard(game, CardType.Shuffle);
    await game.advance(1200);
    await picture("turn goes on");
    await playCard(game, CardType.Prediction);
    await game.advance(1200);
    await picture("prediction");
  },
});
