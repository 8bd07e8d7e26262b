/*
 * Drives the client through changes of game scene: from a shown result to the next game, home
 * after the player has left a game elsewhere, and from a replay or a friend's table to his own
 * game. Tables are staged straight in the server's world, and the tests then wait for what the
 * client makes of them. `results` and `stages` share their keys, so one name picks both how a game
 * ends and how the next is set up.
 */
import { expect, test } from "vitest";
import { blowUp, doomedTable } from "client/games/Game/Scripts/Ending/testing";
import { sitDown } from "client/games/Zoz/testing";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { GameState } from "client/Scripts/Service/Enums";
import { showHistory } from "client/home/MainAb/Scripts/History/testing";
import { stageClassic } from "server/features/classic/testing";
import { stageDuverIzu } from "server/features/duverIzu/testing";
import { play, type TestGame } from "testing";

const FRIEND = 10_000_002;

const results = {
  async classic(game: TestGame) {
    await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
    await game.until("GameOver");
  },
  async "Duver Izu"(game: TestGame) {
    // An end time of 0 has already passed, so the result comes without playing the game through.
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
    // The next game is staged between `hide` and `show`, so the player comes back to a scene that
    // still shows the old result.
    const next = stages[after](game.world, [game.uid], { puppets: true });
    await game.show();
    await game.until(() => next.startedAt);
    // Leaves whatever the old scene had pending 40 seconds in which it could take the player out
    // or show a result.
    await game.advance(40_000);
    expect([next.has(game.uid), game.shows("GameOver"), game.shows("GameSettle")]).toEqual([
      true,
      false,
      false,
    ]);
  },
);

test.each(["classic", "Duver Izu"] as const)(
  "who leaves a %s game on another device has left it on this one, also while he was cut off",
  async (kind) => {
    const game = await play();
    const begin = async () => {
      const table = stages[kind](game.world, [game.uid], { puppets: true });
      await game.until(() => table.startedAt);
      await game.advance(3000);
      return table;
    };
    // Leaves at the server's table, not through this client, as another device would.
    (await begin()).leave(game.uid);
    await game.until(() => game.scene === "Home", { within: 2000 });

    const next = await begin();
    // The connection is cut first, so the client can learn of this leave only after `mend`. Here a
    // dialog has to be confirmed before the way home.
    game.cut();
    next.leave(game.uid);
    await game.mend();
    await game.tap("确定");
    await game.until(() => game.scene === "Home", { within: 2000 });
  },
);

test.each(["classic", "Duver Izu"] as const)(
  "a friend's %s game that does not begin leaves nobody watching",
  async (kind) => {
    const game = await play();
    const { seating } = stages[kind](game.world, [FRIEND, FRIEND + 1]);
    const { watchTable } = await import("./table");
    const gameType = kind === "classic" ? GamePlayType.Diru : GamePlayType.Angry;
    watchTable({ gameType, rid: seating.rid }, FRIEND);
    await game.until(/^有玩家未/, { within: 40_000 });
    await game.tap(/^(退出|确定)$/);
    await game.until(() => game.scene === "Home");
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
    // A friend's classic game has the scene `Game` too, so the player's own nickname in the list
    // has to prove whose table it is.
    expect([game.scene, game.texts("PlayerList")]).toEqual([
      "Game",
      expect.arrayContaining([game.me.nickname]),
    ]);
  },
);
