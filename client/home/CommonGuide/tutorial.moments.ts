/*
 * Takes a picture of each tutorial page for the classic, team and casual rules, the last as a
 * first play, so its final page shows the start button.
 */
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type { Game } from "testing";
import { moments, type TakePicture } from "testing/moments";
import type { TutorialParams } from "./Scripts/Tutorial";

async function eachPage(game: Game, picture: TakePicture, params: Partial<TutorialParams>): Promise<void> {
  await game.open("Tutorial", { gameType: GamePlayType.Diru, ...params });
  // The loop ends inside, after the picture, so the final page is taken too before the missing
  // next button stops it.
  for (let page = 1; ; page++) {
    await picture(`page ${page}`);
    if (!game.shows("Tutorial/next")) return;
    await game.tap("Tutorial/next");
  }
}

export default moments({
  "Tutorial classic": (game, picture) => eachPage(game, picture, { matchType: MatchType.Single }),
  "Tutorial 3v3": (game, picture) => eachPage(game, picture, { matchType: MatchType.Team3v3 }),
  "Tutorial first duel": (game, picture) =>
    eachPage(game, picture, { gameType: GamePlayType.Angry, firstPlay: true }),
});
