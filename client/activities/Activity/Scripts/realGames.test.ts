/*
 * Plays one whole game in each of four modes by touch, then checks which tasks it advanced. Each
 * entry of games must end back on the home page, because the checks begin there. They go from the
 * newbie tasks to the battle pass and on to the season's activity, where exactly one of two tasks
 * must be done and its reward must raise the coins. The two room modes share a loop that taps
 * whatever is offered until the closing popup appears.
 */
import { expect, test } from "vitest";
import { enterPass } from "client/activities/BattlePass/Scripts/testing";
import { atTable } from "client/games/Game/Scripts/testing";
import { inLobby, OFFERS } from "client/games/RodUro/testing";
import { playSlot, sitDown } from "client/games/Zoz/testing";
import { CardType } from "client/Scripts/Service/Constant";
import { stageLobby } from "server/features/diziVive/testing";
import { welcomedNewcomer } from "server/features/newbieTasks/testing";
import { play, type Game } from "testing";

const { Reverse, Diru } = CardType;
const HALLOWEEN_PARTY = 36;
/**
 * A beat is half a second; the longest game is 30 * 60,000 = 1,800,000 ms, or 3,600 beats.
 */
const [BEAT_MS, LONGEST_GAME_MS] = [500, 30 * 60_000];

/** Takes whatever the screen offers until that popup opens, and leaves by it. */
async function playInRoom(game: Game, offers: string[], ending: string): Promise<void> {
  await game.tap("开始游戏");
  // The clock is checked on each round, so a game that never reaches its ending fails the test
  // instead of looping forever.
  for (const deadline = Date.now() + LONGEST_GAME_MS; game.top !== ending; await game.advance(BEAT_MS)) {
    expect(Date.now()).toBeLessThan(deadline);
    for (const offer of offers) {
      const [node] = game.findAll(offer);
      // The top view is checked again before each tap, as an earlier offer of the same round may
      // already have brought up the ending. Offers not on screen are passed over.
      if (node && game.top !== ending) await game.tapAt(node.worldPosition, { settle: false });
    }
  }
  await game.tap("确定");
  await game.tap("Party/icon_back");
}

/** Each plays one game by touches, from the home page to its end and back. */
const games = {
  async classic(game: Game) {
    // All five hands start empty and the pile is fixed, so the game runs the same way each time.
    await atTable(game, {
      hands: [[], [], [], [], []],
      pile: [Reverse, Diru, Diru, Diru, Diru],
      puppets: false,
    });
    await game.tap("Canvas/TakeCard");
    await game.until("GameOver/RankItem", { within: LONGEST_GAME_MS });
    await game.until(() => game.scene === "Home", { within: 60_000 });
    await game.arrive();
    await game.tap("Match/back");
  },
  async duverIzu(game: Game) {
    const { state } = await sitDown(game);
    // The end time is moved into the past before the slot is played; the settlement is awaited
    // only after that.
    state.endsAt = 0;
    await playSlot(game, 0);
    await game.until("GameSettle");
    await game.tap("退出");
    await game.arrive();
    await game.tap("Match/back");
  },
  async rodUro(game: Game) {
    await inLobby(game);
    await playInRoom(game, OFFERS, "RodUroGameOverPopup");
  },
  async diziVive(game: Game) {
    // The room is staged on the server first, since its rid is what the Party view is opened with.
    await game.open("Party", { rid: stageLobby(game.world, game.uid, { bots: 1, maxRound: 5 }).rid });
    await playInRoom(
      game,
      ["btnMove/button", "PopupLayer/confirm", "不升级", "获取喵币"],
      "VEzevGameOverPopup",
    );
  },
};

test.each([
  { mode: "classic", task: "task1", newbieClaims: 1 },
  { mode: "duverIzu", task: "task1", newbieClaims: 0 },
  { mode: "rodUro", task: "task2", newbieClaims: 0 },
  { mode: "diziVive", task: "task2", newbieClaims: 0 },
] as const)(
  "a game of $mode advances the tasks that count it, and no others",
  async ({ mode, task, newbieClaims }) => {
    const game = await play({ ...welcomedNewcomer, season: "halloween" });
    // The texts below are compared exactly, so the player must have played this one game and no
    // other.
    await games[mode](game);

    await game.tap("Act/NewbieTask");
    // Only the classic game leaves a newbie reward to claim; the other rows expect 0, so a wrongly
    // counted game shows up too.
    expect(game.texts("NewbieTaskList").filter((text) => text === "领取")).toHaveLength(newbieClaims);
    await game.tap("NewbieTaskList/close");

    await enterPass(game);
    await game.tap("任务");
    await game.until("完成3局游戏 (1/3)");
    await game.tap("BattlePassView/back");

    await game.open("ActPage", { targetActId: HALLOWEEN_PARTY });
    // The texts of a row are joined with commas, so "(1/1)" must stand within a single label to
    // count as done.
    const isDone = (row: string) => game.texts(row).join().includes("(1/1)");
    expect(["task1", "task2"].filter(isDone)).toEqual([task]);
    // The number is copied out before the claim; reading it from game.me afterwards would compare
    // the new balance with itself.
    const { coin } = game.me;
    await game.tap(`${task}/btn`);
    await game.tap("开心收下");
    expect(game.me.coin).toBeGreaterThan(coin);
  },
);
