import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { sitDown } from "client/games/Zoz/testing";
import { GameState } from "client/Scripts/Service/Enums";
import { showHistory } from "client/home/MainAb/Scripts/History/testing";
import { stageClassic } from "server/features/classic/testing";
import { stageDuverIzu } from "server/features/duverIzu/testing";
import { play, type TestGame } from "testing";

const results = {
  async classic(game: TestGame) {
    await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
    await game.until("GameOver");
  },
  async "Duver Izu"(game: TestGame) {
    (await sitDown(game)).state.endsAt = 0;
    await game.until("GameSettle");
  },
};
const stages = { classic: stageClassic, "Duver Izu": stageDuverIzu };

test.each([
  ["classic", "classic"],
  ["Duver Izu", "Duver Izu"],
  ["classic", "Duver Izu"],
] as const)(
  "a %s game whose results are still shown makes way for the next one, a %s, and cannot end it",
  async (before, after) => {
    const game = await play();
    await results[before](game);
    game.hide();
    await game.advance(95_000);
    const next = stages[after](game.world, [game.uid], { puppets: true });
    await game.show();
    await game.until(() => next.startedAt);
    await game.advance(40_000);
    expect([next.has(game.uid), game.shows("GameOver"), game.shows("GameSettle")]).toEqual([
      true,
      false,
      false,
    ]);
  },
);

test.each(["a replay", "a friend's table"])(
  "the own game that begins while %s opens is entered",
  async (what) => {
    const game = await play({ latency: 100 });
    if (what === "a replay") {
      await showHistory(game);
      await game.tap("闪电狐", { in: "sheet", nth: 0 });
      await game.tap("查看回放", { settle: false });
    } else {
      await game.tap("menu/FriendStatus");
      await game.tap("跟随", { in: game.find("闪电狐个人赛").parent!, settle: false });
    }
    await game.advance(900);
    const table = stageClassic(game.world, [game.uid], { puppets: true });
    await game.until(() => table.state.phase === GameState.Play);
    await game.settle();
    expect([game.scene, game.texts("PlayerList")]).toEqual([
      "Game",
      expect.arrayContaining([game.me.nickname]),
    ]);
  },
);
