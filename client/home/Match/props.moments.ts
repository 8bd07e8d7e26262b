/*
 * Brings the game into lobbies where prop cards can be chosen or earned. Each entry calls
 * enterLobby, which stocks the backpack on the server and then creates the team through the
 * client's own store.
 */
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Backpacks } from "server/economy";
import { Earnings } from "server/features/matchProps/routes";
import { stageRoom } from "server/features/party/testing";
import type { Game } from "testing";
import { moments } from "testing/moments";

async function enterLobby(
  game: Game,
  matchType: MatchType,
  propCards: Record<number, number>,
): Promise<void> {
  // Replaces all cards the player had, and does so before the team is created, so that the lobby
  // finds this stock when it opens.
  game.world.part(Backpacks).of(game.uid).propCards = propCards;
  const { createTeam } = await import("client/Scripts/Store/teamLobby");
  await game.finish(createTeam(GamePlayType.Diru, matchType, 2));
  await game.settle();
}

export default moments({
  async "props to choose"(game, picture) {
    await enterLobby(game, MatchType.Single, { 1: 12, 1202: 5, 1203: 1, 1205: 2 });
    await game.tap("slots/prop", { nth: 1 });
    await picture("single");
    await game.tap("MsgIcon");
    await picture("phrases");
  },

  async "props for a video"(game) {
    game.world.part(Earnings).of(game.uid).share_prop_count = 3;
    await game.open("Party", { rid: stageRoom(game.world, game.uid).rid });
    await enterLobby(game, MatchType.Team3v3, { 1: 3, 1202: 1, 1203: 1 });
  },
});
