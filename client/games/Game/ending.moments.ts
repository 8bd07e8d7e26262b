/*
 * Plays classic games to their several endings and takes pictures on the way. Most moments stage a
 * table with `doomedTable`, knock seats out with `blowUp` and wait through `shown` for the screen
 * that follows. Seat 0 is the user's own, so leaving it out of `blowUp` gives a win, while naming
 * it leads to the offer to go on watching (继续观战). The replay moment starts from the history list
 * instead.
 */
import { MatchType } from "client/Scripts/Service/Constant";
import type { Game } from "testing";
import { moments } from "testing/moments";
import { showHistory } from "client/home/MainAb/Scripts/History/testing";
import type { GameOver } from "./Scripts/Ending/GameOver";
import { blowUp, doomedTable } from "./Scripts/Ending/testing";

/**
 * The 1400 ms start only once the screen is found, so pictures and taps come well after its first
 * frame.
 */
async function shown(game: Game, screen: string): Promise<void> {
  await game.until(screen);
  await game.advance(1400);
}

export default moments({
  async "ending won"(game) {
    const table = await doomedTable(game);
    table.state.seats[2]!.isDeserter = true;
    await blowUp(game, table, 1, 2, 3, 4);
    await shown(game, "GameOver");
  },
  async "ending rematch"(game) {
    const table = await doomedTable(game, { matchType: MatchType.Team });
    await blowUp(game, table, 2, 3, 4, 5);
    await shown(game, "GameOver");
    const screen = game.component<GameOver>("GameOver");
    // The two handlers are called directly, in this order: the mate in seat 1 agrees to play
    // again, then matching starts. The moment ends on the matching text (匹配中...).
    screen.onMateAgain({ teammate_uid: table.state.seats[1]!.uid });
    screen.onMatchStart();
    await game.until("匹配中...");
  },
  async "ending lost"(game, picture) {
    const table = await doomedTable(game);
    await blowUp(game, table, 1, 0);
    await shown(game, "继续观战");
    await picture("dead");
    await game.tap("继续观战");
    // The user has to be watching again before more seats blow up, as the overlay was still up
    // until that tap.
    await blowUp(game, table, 2, 3);
    await shown(game, "GameOver");
    await picture("over");
  },
  async "ending 2v2"(game, picture) {
    const table = await doomedTable(game, { matchType: MatchType.Team });
    await blowUp(game, table, 0);
    await shown(game, "继续观战");
    await picture("mate alive");
    await game.tap("继续观战");
    await blowUp(game, table, 2, 3, 4, 5);
    await shown(game, "GameOver");
    await picture("over");
  },
  "ending 3v3 with the clan banner": {
    // The default player has a clan.
    uid: 10_000_077,
    async run(game) {
      const { StorageUtil } = await import("client/FirstScene/scripts/StorageUtil");
      // Set before the table is staged, so the flag is already stored when the game ends.
      StorageUtil.setItem("first_charge_pack_showed", true);
      await blowUp(game, await doomedTable(game, { matchType: MatchType.Team3v3 }), 3, 4, 5);
      await shown(game, "join_team_banner");
    },
  },
  async "ending challenge"(game) {
    await blowUp(game, await doomedTable(game, { matchType: MatchType.SingleChallenge }), 0);
    await shown(game, "继续观战");
  },
  async replay(game, picture) {
    await showHistory(game);
    await game.tap("双人赛");
    await game.tap("查看回放");
    await game.tap("倍速");
    await game.advance(30_000);
    await picture("under way");
    // The replay is pulled forward by its slider, which brings the ending without playing out the
    // rest.
    await game.drag("RecordSlider/track", { by: { x: 200 } });
    await shown(game, "GameOver");
    await picture("over");
  },
});
