/*
 * Plays the tutorial in its three uses: opened as help, before a first three-a-side game, where
 * its last page creates a team, and before a first casual game, where that page starts the
 * matching.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Teams } from "server/features/match/teams";
import { play, type Game } from "testing";

/**
 * The next button is hidden on the last page, which ends the loop without knowing how many pages
 * there are.
 */
async function turnToEnd(game: Game): Promise<void> {
  while (game.shows("Tutorial/next")) await game.tap("Tutorial/next");
}

test("as help it can be closed, and each card says what it does", async () => {
  const game = await play();
  await game.open("Tutorial", { gameType: GamePlayType.Diru });
  await turnToEnd(game);
  expect(game.shows("Tutorial/last")).toBe(false);
  // The card page is the third of four in the classic rules, so one step back from the end reaches
  // it.
  await game.tap("Tutorial/previous");
  await game.tap("card4");
  expect(game.shows("结束本回合，指定玩家回合+1")).toBe(true);
  // A point in the screen's corner lies beside the card picture, on the mask that closes the
  // close-up.
  await game.tapAt({ x: 20, y: 20 });
  await game.tap("Tutorial/close");
  expect(game.top).toBe("TabRoot");
});

test("before the first game with three its last page makes the team, and comes again until that worked", async () => {
  const game = await play();
  await game.tap("ModeZado");
  // Only the first request is refused. Round one therefore ends back in `Mode` with nothing
  // stored, and round two shows the tutorial again before it reaches `Match`.
  game.faults.plan("kmatch.CreateTeamRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  for (const next of ["Mode", "Match"]) {
    await game.tap("mode3v3/stake2");
    expect([game.top, game.shows("Tutorial/close")]).toEqual(["Tutorial", false]);
    await turnToEnd(game);
    await game.tap("我知道了");
    expect(game.top).toBe(next);
  }
  expect(game.world.part(Teams).all()).toMatchObject([{ matchType: MatchType.Team3v3, betLevel: 2 }]);
  await game.tap("Match/back");
  await game.tap("mode3v3/stake2");
  expect(game.top).toBe("Match");
});

test("before the first casual game it starts the matching, once for two taps", async () => {
  const game = await play();
  await game.open("Mode", { type: GamePlayType.Angry });
  await game.tap("mode1v1/stake2");
  await game.tap("operation/start");
  await turnToEnd(game);
  // The second tap must not lead to a second request.
  await game.tap("开始游戏", { times: 2 });
  expect([game.asked("kmatch.StartMatchRsp"), game.shows("matching/clock")]).toEqual([1, true]);
});
