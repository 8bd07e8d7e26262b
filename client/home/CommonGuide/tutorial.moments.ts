import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { moments } from "testing/moments";

export default moments({
  "Tutorial classic": (game) =>
    game.open("Tutorial", { gameType: GamePlayType.Diru, matchType: MatchType.Single }),
  "Tutorial first duel": (game) => game.open("Tutorial", { gameType: GamePlayType.Angry, firstPlay: true }),
});
