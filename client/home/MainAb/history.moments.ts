/*
 * Pictures the history list and then a game's details for three kinds of match.
 */
import { moments } from "testing/moments";
import { showHistory } from "./Scripts/History/testing";

export default moments({
  "history own": (game) => showHistory(game),
  async GameRecordDetail(game, picture) {
    await showHistory(game);
    for (const kind of ["个人赛", "双人赛", "三人赛"]) {
      // From the second round on, the details of the round before may still cover the list.
      if (game.top === "GameRecordDetail") await game.tap("确定");
      await game.tap(kind);
      await game.advance(600);
      await picture(kind);
    }
  },
});
