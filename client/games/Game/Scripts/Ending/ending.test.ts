/*
 * Plays whole games against a simulated server to test the screens for a player's death and the
 * game's end. The usual course is that `doomedTable` sets up a table, `blowUp` makes the named
 * seats explode in the given order, and `until` waits for a text, a node or a condition.
 * Expectations compare the screen with the server's own records, such as `game.me` or
 * `table.outcomes`. Seat 0 is the player's, and time passes through calls such as `advance`, so a
 * cut line, a planned fault or a hidden app has to be in place before the event it should meet.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { BetLevel, CardType, MatchType } from "client/Scripts/Service/Constant";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { GameState } from "client/Scripts/Service/Enums";
import { showHistory } from "client/home/MainAb/Scripts/History/testing";
import { moveFor, stageClassic } from "server/features/classic/testing";
import { stageGroup } from "server/features/weeklyGroups/testing";
import { hooks, type TableHooks } from "server/table/hooks";
import { play, type TestGame } from "testing";
import type { Game } from "../Game";
import type { PlayerList } from "../Seats/PlayerList";
import type { GameOver } from "./GameOver";
import { blowUp, doomedTable } from "./testing";

const WAYS = ["离开", "再来一局", "返回房间", "返回", "分享"];
/**
 * The result follows the order of `WAYS`, not that of the screen, so expectations must be written
 * in that order. Whole texts are compared: 返回房间 does not count as 返回.
 */
const waysOut = (game: TestGame) => WAYS.filter((text) => game.texts("GameOver").includes(text));

test("the winner is paid, makes a friend, and is taken home when the countdown ends", async () => {
  const game = await play({ uid: 10_000_001 });
  const table = await doomedTable(game, {}, [game.uid, 10_000_002]);
  await blowUp(game, table, 1, 2, 3, 4);
  await game.until("胜利");
  await game.settle();
  expect(game.texts("GameOver")).toEqual(expect.arrayContaining(["+250", "-100", "+5", "20226"]));
  expect(waysOut(game)).toEqual(["离开", "再来一局", "分享"]);

  const bar = game.find("GameOver/RankItem").first(game.engine.ProgressBar)!;
  // The bar must agree with the server's record, which already includes the experience of this
  // game.
  expect(bar.progress).toBeCloseTo(game.me.xp / game.me.next_level_xp);

  const stranger = game.findAll("RankItem").at(-1)!;
  await game.tap("DealFriendRelation", { in: stranger });
  // The button disappears with the request, so a second one cannot be sent from this row.
  expect([game.toasts.at(-1), game.shows("DealFriendRelation", { in: stranger })]).toEqual([
    "已发送申请，等待对方同意",
    false,
  ]);

  // The tick after this one shows 1 and quits in the same call, so home has to follow within three
  // seconds.
  await game.until("（2）");
  expect(game.scene).toBe("Game");
  await game.until(() => game.scene === "Home", { within: 3000 });
  // Going home is not enough: the server must have let go of the seat too.
  expect(table.has(game.uid)).toBe(false);
});

test("the results name everybody at once, however slow the line is", async () => {
  const game = await play({ latency: 500 });
  const table = await doomedTable(game, { matchType: MatchType.Team });
  await blowUp(game, table, 2, 3, 4);
  // Mates sit side by side. With 2, 3 and 4 gone, this draw takes the last rival, and seats 0 and
  // 1 win.
  moveFor(table, 5, "draw");
  await game.until("GameOver/RankItem");
  // Looked at as soon as the first row exists. A name requested only then would still be on its
  // way, and the row would call its player a guest.
  expect(game.shows("游客")).toBe(false);
});

test("the results show the purse with the winnings, though its record was refused at first", async () => {
  const game = await play();
  const table = await doomedTable(game);
  await blowUp(game, table, 1, 2, 3);
  // Planned just before the last explosion, so that the refusal meets the request made at the end;
  // `times: 1` lets the next attempt through.
  game.faults.plan("/user/get_user_info", { refuse: { code: 500, msg: "服务器繁忙" }, times: 1 });
  await blowUp(game, table, 4);
  await game.until("胜利");
  expect(game.texts("GameOver")).toContain(String(game.me.coin));
});

test("who comes late to the results has time to read them", async () => {
  const game = await play();
  const table = await doomedTable(game);
  // The line is cut before the first explosion, so the player hears of the end only after `mend`.
  game.cut();
  await blowUp(game, table, 1, 2, 3, 4);
  // Longer than the 30 seconds of the countdown: one that had run since the game's end would be
  // over, and the screen would not last the 8 seconds below.
  await game.advance(50_000);
  await game.mend();
  await game.until("胜利");
  await game.advance(8000);
  expect(game.shows("胜利")).toBe(true);
});

test("results that come while the player returns to the app are shown once, and count his experience once", async () => {
  const game = await play({ latency: 500 });
  const table = await doomedTable(game);
  await blowUp(game, table, 1, 2, 3);
  game.hide();
  await game.advance(300);
  await game.show();
  // Follows the return at once. With a latency of 500, anything the client asked for when it came
  // back is still under way.
  await blowUp(game, table, 4);
  const row = await game.until("GameOver/RankItem");
  await game.advance(5000);
  // The very row found before must still be there, which it would not be if the screen had been
  // opened a second time.
  expect(row.valid).toBe(true);
  expect(row.first(game.engine.ProgressBar)!.progress).toBeCloseTo(game.me.xp / game.me.next_level_xp);
});

test("a dead player learns their place, and may leave with what they have lost", async () => {
  const game = await play();
  // Of five players seat 1 goes first and the player second, which makes fourth place.
  await blowUp(game, await doomedTable(game), 1, 0);
  await game.until("继续观战");
  expect(game.texts("Dead/dialog")).toEqual(expect.arrayContaining(["4", "-75", "8级"]));
  await game.tap("BtnLeave");
  await game.until(() => game.scene === "Home");
  expect([game.me.coin, game.me.xp, game.world.whereabouts(game.uid).game_info.rid]).toEqual([19_901, 8, 0]);
});

test("who explodes learns place and coins, whatever comes between, and reads them once", async () => {
  const game = await play();
  const table = await doomedTable(game);
  // Keeps bare whole numbers, the place and the loss, and drops texts such as 8级. Without the
  // screen the list is empty.
  const result = () =>
    game.shows("Dead/dialog") ? game.texts("Dead/dialog").filter((text) => /^-?\d+$/.test(text)) : [];
  // A short absence, followed by enough time for anything that the return may set off.
  const leaveApp = async () => {
    game.hide();
    await game.advance(300);
    await game.show();
    await game.advance(3000);
  };
  game.cut();
  await blowUp(game, table, 1, 0);
  await game.mend();
  await game.until("继续观战");
  expect(result()).toEqual(["4", "-75"]);
  await leaveApp();
  // Coming back must neither lose the result nor put a second screen over the first.
  expect([result(), game.findAll("继续观战").length]).toEqual([["4", "-75"], 1]);
  // Not read yet, so even a restart has to bring the result back.
  await game.reload();
  await game.until("继续观战");
  expect([...result(), game.shows("8级")]).toEqual(["4", "-75", true]);
  // This tap notes the result as read. From here on neither a return nor a restart may show it,
  // though the game still goes on.
  await game.tap("继续观战");
  await leaveApp();
  expect(result()).toEqual([]);
  await game.reload();
  await game.advance(5000);
  expect([game.scene, result()]).toEqual(["Game", []]);

  const other = await play();
  const next = await doomedTable(other);
  await blowUp(other, next, 1);
  // The app is hidden while the bang is still to be seen.
  await blowUp(other, next, 0);
  other.hide();
  await other.advance(300);
  await other.show();
  await other.until("继续观战");
});

test("a lost answer to leaving the death screen does not end the next game", async () => {
  const game = await play();
  await blowUp(game, await doomedTable(game), 1, 2, 0);
  // The delay is far longer than the rest of the test, so the answer is as good as lost.
  game.faults.plan("cgame.GameActionRsp", { delay: 60_000, times: 1 });
  await game.tap("BtnLeave");
  expect(game.scene).toBe("Home");
  stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => game.scene === "Game");
  const next = game.component<Game>("Game");
  await game.advance(10_000);
  // Ten seconds into the next game, its table must still be open.
  expect(next.isOpen).toBe(true);
});

test("a game that begins while the player is on the way home from the last one is entered", async () => {
  const game = await play();
  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  // Without settling, the 100 milliseconds below leave the player between the two scenes when the
  // next game begins.
  await game.tap("离开", { in: "GameOver", settle: false });
  await game.advance(100);
  const next = stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => next.state.phase === GameState.Play);
  expect(game.scene).toBe("Game");
});

test("the effects of what others play stay below the death screen", async () => {
  const game = await play();
  const table = await doomedTable(game, {
    matchType: MatchType.Team3v3,
    superCards: Array<CardType>(6).fill(CardType.SuperDemand),
  });
  await blowUp(game, table, 0);
  await game.until("继续观战");
  // Whose turn it is after the death is not fixed, so the seat is looked up in the table's state.
  moveFor(
    table,
    table.state.seats.findIndex(({ uid }) => uid === table.state.current),
    { play: CardType.Skip },
  );
  await game.until("OtherCardEffect");
  // The layer belongs to the screen as a whole, so the dialog's parent is compared with the
  // effects.
  const screen = game.find("Dead/dialog").parent!;
  expect(game.find("OtherCardEffect").zIndex).toBeLessThan(screen.zIndex);
  moveFor(
    table,
    table.state.seats.findIndex(({ uid }) => uid === table.state.current),
    { play: CardType.SuperDemand },
  );
  await game.until("SuperAskOtherCard");
  expect(game.find("SuperAskOtherCard").zIndex).toBeLessThan(screen.zIndex);
});

test("what a mate sees of the pile does not cover the player's own death", async () => {
  const game = await play();
  const { Perspect, Prediction, DefZado } = CardType;
  // Seat 0 gets no cards of its own here; seat 1, the mate, holds one card for each step below.
  const hands = [[], [Perspect, Perspect, Prediction, DefZado]];
  const table = await doomedTable(game, { matchType: MatchType.Team, hands });
  const { state } = table;
  // Hands the turn and the clock to the mate first, so that their cards can be played at any
  // moment of the test.
  const lookAndDefuse = async (...looks: CardType[]) => {
    state.current = state.seats[1]!.uid;
    state.clock!.on = [state.current];
    for (const look of looks) moveFor(table, 1, { play: look });
    await game.advance(1000);
  };
  const peeks = () => ["XRay", "Prediction", "MatePutBackZado"].filter((name) => game.shows(name));
  await lookAndDefuse(Perspect);
  // Shows that the view does open while the player lives; without this the empty lists below would
  // prove little.
  expect(peeks()).toEqual(["XRay"]);
  await blowUp(game, table, 0);
  await game.until("队友还在战斗！");
  expect(peeks()).toEqual([]);
  // Looks at the pile with two cards, then draws and puts back a bomb: each of the three views in
  // `peeks` gets its occasion.
  await lookAndDefuse(Perspect, Prediction);
  moveFor(table, 1, "draw", { defuse: 1 });
  await game.advance(1000);
  // A list of one element means that `peeks` found nothing.
  expect([game.shows("队友还在战斗！"), ...peeks()]).toEqual([true]);
});

test("the screens of a player's death, their mate's and the game's end do not pile up", async () => {
  const game = await play();
  const table = await doomedTable(game, { matchType: MatchType.Team });
  await blowUp(game, table, 0);
  await game.until("队友还在战斗！");
  await blowUp(game, table, 1);
  // The place is known only now that the mate is out as well.
  await game.until("Dead/Rank");
  // One button means one death screen, although there were two deaths to report.
  expect(game.findAll("继续观战")).toHaveLength(1);
  // Seats 4 and 5 are left as the winning pair, so the game ends while the death screen is still
  // open.
  await blowUp(game, table, 2, 3);
  await game.until("GameOver");
  expect(game.shows("继续观战")).toBe(false);
});

/** A won game, five seconds after its end, that has lifted the player in the weekly group. */
async function afterRise() {
  const game = await play({
    date: "2026-03-08T15:00",
    prepare: (world, { uid }) => stageGroup(world, uid, 9),
  });
  await blowUp(game, await doomedTable(game, { betLevel: BetLevel.Level4 }), 1, 2, 3, 4);
  // These seconds count: the countdown goes on beneath the celebration.
  await game.advance(5000);
  return game;
}

test("a rise in the weekly group is celebrated before the placing", async () => {
  const game = await afterRise();
  expect([game.shows("GroupRankUp"), game.shows("GameOver")]).toEqual([true, false]);
  await game.tap("点击屏幕继续");
  await game.until("胜利");
  // Five of the 30 seconds went by before the tap, so the board starts at 25 and not from the top.
  await game.until("（25）", { within: 3000 });
});

test("who lets the countdown run out under the celebration leaves the table on the server too", async () => {
  const game = await afterRise();
  await game.until(() => game.scene === "Home", { within: 30_000 });
  // The board never came to be seen here, yet leaving must still reach the server, where 0 stands
  // for no room.
  expect(game.world.whereabouts(game.uid).game_info.rid).toBe(0);
});

test("the steps of a rematch mark the mate, hold the screen, and seat the player at the next table", async () => {
  const game = await play();
  const table = await doomedTable(game, { matchType: MatchType.Team3v3 });
  await blowUp(game, table, 3, 4, 5);
  await game.until("（30）");
  const screen = game.component<GameOver>("GameOver");
  const mate = table.state.seats[1]!.uid;
  const marks = () =>
    ["Again", "gamerLeave"].map((mark) => game.shows(mark, { in: screen.rankList.rowOf(mate)!.node }));
  // The handlers are called directly, since no push of the server leads to them.
  screen.onMateAgain({ teammate_uid: mate });
  expect(marks()).toEqual([true, false]);
  screen.onMateLeave({ leaved_uid: mate });
  // Leaving takes back the mark for another game and disables the restart.
  expect([...marks(), screen.restartBtn.interactable]).toEqual([false, true, false]);
  // More than the whole countdown, which would have taken the player home if it were still
  // running.
  await game.advance(40_000);
  expect(game.scene).toBe("Game");

  const seats = game.component<PlayerList>("PlayerList");
  const deadSeats = () => [...seats.playerMap.values()].filter(({ deadNode }) => deadNode.active).length;
  // The three rivals that exploded.
  expect(deadSeats()).toBe(3);
  seats.reset();
  expect(deadSeats()).toBe(0);

  // As without a match, which would open a new table.
  const pushes = vi.spyOn(game.world, "push").mockReturnValue();
  const next = stageClassic(game.world, [game.uid], { puppets: true, first: 0 });
  pushes.mockRestore();
  const { GameStore } = await import("client/Scripts/Store/GameStore");
  // `onGameStart` expects the store to hold the next room already.
  GameStore.setRid(next.seating.rid);
  screen.onGameStart();
  await game.until("TakeCard");
  expect([game.shows("GameOver"), [...seats.playerMap.keys()]]).toEqual([
    false,
    next.state.seats.map(({ uid }) => uid),
  ]);
});

test("where the host shares videos, the day's first one brings coins", async () => {
  const game = await play();
  await blowUp(game, await doomedTable(game), 0);
  const { platform } = await import("client/Scripts/MiniPlatform/PlatformApi");
  // Must be set before the death screen loads, because `onLoad` reads it for the hint.
  vi.spyOn(platform, "isByteDance", "get").mockReturnValue(true);
  // This host reports success within the call, so the tap leads straight to the claim.
  platform.shareAppMessage = (video) => void ("success" in video && video.success?.());
  await game.until("分享得100金币");
  const before = game.me.coin;
  await game.tap("分享");
  expect([game.shows("100金币"), game.shows("分享得100金币")]).toEqual([true, false]);
  await game.closePopups();
  await game.tap("分享");
  // Measured over both shares: the second is refused and adds nothing to the 100.
  expect([game.me.coin - before, game.toasts.at(-1)]).toEqual([100, "今日已领取分享奖励"]);
});

test("a host that cannot share shows no button for it", async () => {
  const game = await play();
  vi.spyOn(game.services.platform, "isOPPO", "get").mockReturnValue(true);
  await blowUp(game, await doomedTable(game), 1, 2, 3, 4);
  await game.until("胜利");
  await game.settle();
  expect(waysOut(game)).toEqual(["离开", "再来一局"]);
});

test("a room has a winner though nothing is at stake", async () => {
  const game = await play();
  await blowUp(game, await doomedTable(game, { matchType: MatchType.SingleRoom, betLevel: 0 }), 1, 2, 3, 4);
  await game.until("胜利");
  await game.settle();
  // A room offers no restart, and neither coins nor a countdown are shown.
  expect([waysOut(game), game.shows("CoinLabel"), game.shows("CountDown", { in: "GameOver" })]).toEqual([
    ["返回房间", "分享"],
    false,
    false,
  ]);
  await game.tap("返回房间");
  await game.until(() => game.top === "Room");
});

test("a challenge shows its reward before the game, and after the coins have flown the whole", async () => {
  const won = { coin: 250, totalReward: 1000, isPoints: true };
  const contest: TableHooks = { settling: (_, __, outcome) => void Object.assign(outcome, won) };
  hooks.push(contest);
  // The list of hooks is shared, so a contest left in it would change the outcome of later tests.
  onTestFinished(() => void hooks.splice(hooks.indexOf(contest), 1));
  const game = await play();
  await blowUp(game, await doomedTable(game, { matchType: MatchType.SingleChallenge }), 1, 2, 3, 4);
  // 1000 in total less the 250 of this game; the full sum appears once the coins have landed.
  await game.until("当前奖励750");
  await game.until("当前奖励1000");
  expect(waysOut(game)).toEqual(["返回", "分享"]);
});

test("a game that was played is in the history, and its replay can be hurried, sought and left", async () => {
  const game = await play();
  const table = await doomedTable(game, { matchType: MatchType.Team3v3 });
  await game.advance(15_000);
  await blowUp(game, table, 3, 4, 5);
  await game.tap("再来一局");
  await game.until(() => game.scene === "Home");
  await game.until(() => game.shows("FirstChargePack"));
  await game.closePopups();
  await showHistory(game);
  await game.tap("三人赛");
  await game.turn([375, 844]);
  await game.tap("查看回放");
  await game.until("回放进度");
  // The height changes while the replay is open, and the slider has to find the lower edge again.
  await game.turn([375, 667]);
  expect(game.find("RecordSlider").worldBox.y).toBe(0);
  // Counted before the replay and compared after it: watching must not send a move to the server.
  const asked = game.asked("cgame.GameActionRsp");
  const { QuarrowRecordMgr } = await import("client/Scripts/RecordManager/QuarrowRecordMgr");
  const { ZozEmitter } = await import("client/Scripts/ZozAdaptor/ZozEmitter");

  await game.tap("倍速");
  expect(game.engine.stage.timeScale).toBe(2);
  await game.drag("RecordSlider/track", { by: { x: 160 } });
  // Right after the drag the replay is not there yet; 600 milliseconds later it has caught up.
  expect(QuarrowRecordMgr.ins.progress).toBeLessThan(0.5);
  await game.advance(600);
  expect(QuarrowRecordMgr.ins.progress).toBeGreaterThan(0.8);
  // The settlement comes a second after the last action, unless the viewer seeks back before.
  QuarrowRecordMgr.ins.setSpeed(1);
  // Small steps, so that the seek back falls into the second between the last action and the
  // settlement.
  while (QuarrowRecordMgr.ins.progress < 1) await game.advance(100);
  ZozEmitter.emit(CustomMessage.CustomRecordProgressChange, 0.5);
  // Longer than that second: a settlement that had not been called off would show by now.
  await game.advance(1500);
  expect([QuarrowRecordMgr.ins.progress < 1, game.shows("GameOver")]).toEqual([true, false]);
  await game.until("胜利");
  await game.settle();
  expect(waysOut(game)).toEqual(["离开"]);
  await game.tap("离开");
  await game.until(() => game.scene === "Home");
  // The doubled speed must not follow the viewer home.
  expect([game.engine.stage.timeScale, game.asked("cgame.GameActionRsp")]).toEqual([1, asked]);

  await showHistory(game);
  await game.tap("三人赛");
  await game.tap("查看回放");
  await game.until("回放进度");
  // The player's own game starts in the middle of a replay and must take its place.
  const own = stageClassic(game.world, [game.uid], { puppets: true });
  await game.until(() => own.state.phase === GameState.Play);
  expect([game.scene, game.shows("回放进度")]).toEqual(["Game", false]);
});

test("a deserter pays at once, and a player who left their mate to play on gets the winnings", async () => {
  const game = await play();
  // The client's purse and the server's, which have to agree at each step.
  const purses = () => [game.services.account.getCoin(), game.me.coin];
  await doomedTable(game);
  const staked = game.me.coin;
  const { AppContext } = await import("client/Scripts/Store/AppContext");
  // It covers the home page, which would ask for the player's record.
  AppContext.pageToShow = { uiName: "RecommendTeam" };
  await game.tap("NotRid");
  await game.tap("退出");
  await game.advance(4000);
  // The loss is taken while the others still play, not when their game ends.
  expect(purses()).toEqual([staked - 100, staked - 100]);

  const table = await doomedTable(game, { matchType: MatchType.Team });
  await blowUp(game, table, 0);
  await game.tap("BtnLeave");
  await game.until(() => game.scene === "Home");
  await game.settle();
  const before = game.me.coin;
  // Nobody is blown up from here on: the table plays itself out, hence the long limit.
  await game.until(() => table.state.isOver, { within: 500_000 });
  // How the mate fares is open, so place and coins are read from the table, and the sign is worked
  // out to match.
  const { rank, coin } = table.outcomes.get(game.uid)!;
  await game.until(`闪电狐已经结束，你是第${rank}名，金币${coin > 0 ? "+" : ""}${coin}`, { within: 30_000 });
  await game.advance(4000);
  expect(purses()).toEqual([before + coin, before + coin]);
});

test.each([false, true])(
  "who is offline until the table is gone reads how he did (restart: %s)",
  async (isNew) => {
    const game = await play();
    const table = await doomedTable(game);
    game.cut();
    // The player goes third, and seat 4 remains as the winner.
    for (const seat of [1, 2, 0, 3]) await blowUp(game, table, seat);
    // Long enough for the server to have cleared the table, so the result has to reach the player
    // in another way than through the game.
    await game.advance(100_000);
    const { rank, coin } = table.outcomes.get(game.uid)!;
    if (isNew) await game.reload({ upTo: "first" });
    await game.mend();
    // A client that kept running has a dialog to confirm first; a restarted one does not.
    if (!isNew) await game.tap("确定");
    await game.until(`闪电狐已经结束，你是第${rank}名，金币${coin}`);
    await game.tap("我知道了");
    // Once acknowledged, the message must not come back with a restart.
    await game.reload();
    await game.advance(5000);
    expect(game.shows(/已经结束/)).toBe(false);
  },
);
