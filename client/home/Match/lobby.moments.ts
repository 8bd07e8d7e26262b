/*
 * Brings the game to views of the lobby and the custom room, one entry for each, by tapping
 * through the pages as a player would. An entry can take named pictures on its way. Mates are not
 * invited but put into the team on the server.
 */
import { GamePlayType } from "client/Scripts/Service/Constant";
import { BOTS } from "server/bots";
import { Teams } from "server/features/match/teams";
import type { Game } from "testing";
import { moments } from "testing/moments";

/**
 * The player must already be in a team, since the tid comes from the player's own whereabouts.
 */
function letIn(game: Game, uid: number): void {
  game.world.part(Teams).join(game.world.whereabouts(game.me.uid).team_info.tid, uid);
}

export default moments({
  async Match(game, picture) {
    await game.tap("ModeZado");
    await game.tap("mode2v2/Content/stake2");
    await picture("alone");
    letIn(game, BOTS[0]!);
    await game.settle();
    await picture("with a mate");
    await game.tap("operation/start");
    // Lets the matching run for 1.2 seconds, so that the picture shows it under way.
    await game.advance(1200);
    await picture("matching");
  },

  async "Match Duver Izu"(game, picture) {
    await game.open("Mode", { type: GamePlayType.Angry });
    await game.tap("mode1v1/stake2");
    await picture("match");
    await game.tap("Match/back");
    await game.open("FriendGame");
    await game.tap("ways/create");
    await game.tap("panel/angry");
    await picture("room");
  },

  async "TabRoot mates"(game) {
    await game.tap("ModeZado");
    await game.tap("mode2v2/Content/stake2");
    await game.tap("找队友");
    await game.advance(1000);
  },

  async Room(game) {
    await game.open("FriendGame");
    await game.tap("ways/create");
    await game.tap("panel/classic");
    for (const uid of BOTS.slice(0, 2)) letIn(game, uid);
  },
});
