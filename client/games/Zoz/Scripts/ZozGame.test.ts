/*
 * Plays games through a simulated client and a simulated world, and compares what the screen shows
 * with the state of the server's table. A test starts the app with `play`, gets a table from
 * `sitDown`, `stageDuverIzu` or a real match, and moves by taps or on the table directly. Anger
 * and end time are often written straight into the table to reach a situation quickly. Network
 * cuts, planned faults and delayed pushes then show whether the client catches up.
 */
import { expect, test, vi } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { MATCH_COST } from "client/Scripts/Service/GameConfig";
import { DataSerializer } from "client/Scripts/ZozAdaptor/DataSerializer";
import { CatTables, type CatTable } from "server/features/duverIzu/table";
import { moveFor, stageDuverIzu } from "server/features/duverIzu/testing";
import { Friends } from "server/features/friends/friends";
import { Teams } from "server/features/match/teams";
import { Rooms } from "server/features/party/rooms";
import { stageRoom } from "server/features/party/testing";
import type { World } from "server/world";
import { play, type TestGame } from "testing";
import type { Other } from "testing/Other";
import { playSlot, seen, sitDown, turnTo } from "../testing";
import { Command, PushEvent, type Push } from "./net/wire";

const BOB = 10_000_002;
/** Is in no clan. */
const LONER = 10_000_004;
const ACTION = "cgame.GameActionRsp";

const toast = (game: TestGame) => game.texts("Canvas/Toast")[0];
/**
 * Counts how often a sound was played. The slash keeps names apart that end alike, and the full
 * ending keeps `out` from counting `outEffect`.
 */
const heard = (game: TestGame, name: string) =>
  game.device.sounds.filter((url) => url.endsWith(`/${name}.mp3`)).length;
/**
 * Sorted by number, so that hands compare by their cards and not by their order. `toSorted` leaves
 * the table's own array as it is.
 */
const idsAt = ({ state }: CatTable, seat: number) =>
  state.seats[seat]!.cards.map(({ id }) => id).toSorted((a, b) => a - b);
const tableOf = (game: TestGame) =>
  game.world.part(CatTables).get(game.world.whereabouts(game.uid).game_info.rid);

/**
 * Sends a command that needs nothing but the table's id, in the name of another player.
 */
function order(player: Other, { seating }: CatTable, command: Command) {
  const data = DataSerializer.obj2Buffer({ command, param: { rid: seating.rid } });
  return player.ask("cgame.GameActionReq", { data }, "angry_cat");
}

/**
 * Tells this client something that the table itself knows nothing about; the table's state stays
 * unchanged.
 */
function push(game: TestGame, { seating }: CatTable, action: Push): void {
  game.world.push(game.uid, "cgame.PushGameAction", {
    data: DataSerializer.obj2Buffer({ ...action, rid: seating.rid }),
  });
}

/** From now on each push comes so many milliseconds after the one before. */
function spreadPushes({ world }: TestGame, ms: number): void {
  // Kept because `world.push` is replaced below, and called with `world` so that it still finds
  // its `this`.
  const { push } = world;
  let due = 0;
  world.push = (...news) => {
    // With 1500 ms, two pushes at time 0 arrive at 1500 and 3000, and one at 10,000 arrives at
    // 11,500. Taking the later of the two times keeps the order and stops the delay from shrinking
    // after a pause.
    due = Math.max(due, Date.now()) + ms;
    setTimeout(() => push.call(world, ...news), due - Date.now());
  };
}

async function runOutOfTime(game: TestGame, table: CatTable): Promise<void> {
  // A moment long past, so the table finds its time used up.
  table.state.endsAt = 0;
  await game.until("GameSettle");
  await game.advance(2000);
}

test("from the home page through the rules to a match, and from its settlement back to the lobby", async () => {
  // Without friends, all four others are strangers, which the four `addFriend` buttons below
  // depend on.
  const prepare = (world: World) => world.part(Friends).of(LONER).friends.clear();
  const game = await play({ uid: LONER, prepare });
  await game.open("ModeNew");
  await game.tap("Item_angry");
  expect(["bomb", "cat"].filter((name) => game.shows(`table/${name}`))).toEqual(["cat"]);
  await game.tap("operation/start");
  expect(game.top).toBe("Tutorial");
  // Six taps lead from the first page to the seventh, where the start button is.
  for (let page = 1; page < 7; page++) await game.tap("Tutorial/next");
  await game.tap("开始游戏");
  await game.until(() => game.scene === "Zoz");
  // `until` hands back the truthy value it waited for, here the table once its clock is set.
  const table = await game.until(() => tableOf(game).state.clock && tableOf(game));
  // Read when the game is already under way, so the sum below holds just the result of the game.
  const coins = game.me.coin;
  await runOutOfTime(game, table);

  const won = table.outcomes.get(game.uid)!.coin;
  expect(game.me.coin).toBe(coins + won);
  await game.until(() => game.services.account.getCoin() === game.me.coin);
  // A gain is written with a plus sign, as in +30; a loss brings its own minus, and zero stands
  // bare.
  expect(game.texts("ranking")).toContain(won > 0 ? `+${won}` : String(won));
  expect([game.findAll("addFriend").length, game.shows("joinClan")]).toEqual([4, true]);
  await game.tap("重新匹配");
  await game.until(() => game.top === "Match");
  expect(table.has(game.uid)).toBe(false);
});

test("the effects of a game are in memory before they are heard", async () => {
  const game = await play();
  const table = await sitDown(game);
  // Watches from here on, after the player has sat down, so whatever was loaded before does not
  // count.
  const fetched = vi.spyOn(game.device.network, "reach");
  await playSlot(game, 1);
  await turnTo(game, table, 1, { anger: 70 });
  expect(["playCard", "card_num_10", "scoreAdd"].map((name) => heard(game, name) > 0)).toEqual([
    true,
    true,
    true,
  ]);
  expect(fetched.mock.calls.flat().filter((url) => url.endsWith(".mp3"))).toEqual([]);
});

test("the table of a custom room carries the number by which friends enter the room", async () => {
  const game = await play();
  await sitDown(game, { matchType: MatchType.SingleRoom }, [BOB]);
  // The table has to show the team's `tid`, not the id of the table itself.
  expect(game.texts("Canvas/rid")).toEqual([String(game.world.part(Teams).of(game.uid)!.tid)]);
});

test("a second return to the app within a second does not reconnect, and leaves no notice of a lost line", async () => {
  const game = await play();
  await sitDown(game);
  // Each round moves the clock by 300 ms, which keeps both returns within one second.
  for (let returns = 0; returns < 2; returns++) {
    game.hide();
    await game.show();
    await game.advance(300);
  }
  expect(game.shows("网络断开，重连中...")).toBe(false);
});

test("a return that keeps the connection, as in the native app, still brings the picker and the turn's marker", async () => {
  const game = await play();
  await sitDown(game);
  const { LaunchUtil } = await import("client/Scripts/Loading/LaunchUtil");
  // Resolves without doing anything, so the table has to restore picker and marker without the
  // help of this step.
  vi.spyOn(LaunchUtil, "onShow").mockResolvedValue();
  await playSlot(game, 3);
  game.hide();
  await game.show();
  await game.until("picker", { within: 1000 });
  expect(seen(game).turn).toBe(game.uid);
});

test("a tap raises a card, a short drag puts it back, and a long one plays it once", async () => {
  const game = await play({ latency: 300 });
  const table = await sitDown(game);
  await game.until("fingerGuide");
  const heightOf = (slot: number) => Math.round(game.find(`hand/slot${slot}/card`).y);
  await game.tap("hand/slot1/card");
  expect(heightOf(1)).toBe(62);
  await game.tap("hand/slot0/card");
  // Raising slot 0 has put slot 1 back from 62 to -38, so one card at a time stands out.
  expect([heightOf(0), heightOf(1)]).toEqual([47, -38]);
  // A drag of 100 is too short to play the card, and the table still waits in the same turn.
  await playSlot(game, 1, 100);
  expect([heightOf(1), table.state.phase]).toEqual([-38, "turn"]);

  // The server refuses the play, after which the card has to be back in its place. The fault is
  // cleared before the next try, which would fail as well.
  game.faults.plan(ACTION, { refuse: { code: 500, msg: "现在不行" } });
  await playSlot(game, 1);
  await game.until("现在不行");
  game.faults.clear();
  expect(heightOf(1)).toBe(-38);

  table.state.anger = 20;
  await playSlot(game, 1);
  await turnTo(game, table, 1);
  await game.advance(2000);
  // Anger 20 and a card of 10 make 30, which lies above 25 and not above 50 and therefore belongs
  // to stage 2.
  expect(seen(game)).toMatchObject({ anger: 30, stage: 2, hand: idsAt(table, 0), turn: table.state.player });
  // Heard once after three tries: the short drag and the refused play made no sound.
  expect([heard(game, "playCard"), heard(game, "card_num_10"), game.shows("fingerGuide")]).toEqual([
    1,
    1,
    false,
  ]);
  await game.tap("hand/slot2/card");
  expect(toast(game)).toBe("减少猫猫的愤怒值");
});

test("the picker sends one choice, comes back after a reload, and never stays behind", async () => {
  const game = await play({ hasLongNames: true });
  const table = await sitDown(game, { matchType: MatchType.Team });
  await playSlot(game, 3);
  // The reload drops what the client knew, so the picker has to come back from what the table
  // tells.
  await game.reload({ upTo: "greeted" });
  await game.until("picker");
  // The other five heads are one partner and four rivals.
  expect(game.texts("heads").filter((text) => /队友|对手/.test(text))).toEqual([
    "队友",
    ...Array(4).fill("对手"),
  ]);
  // The name is cut after four characters and ends in an ellipsis.
  expect(game.texts("Seats/seat0")[0]).toBe(`${game.me.nickname.slice(0, 4)}…`);
  // Noted before the exchange, because the table holds just the new hands afterwards.
  const [mine, partners] = [idsAt(table, 0), idsAt(table, 1)];
  // Two quick taps on the same head. A second exchange would undo the first, so swapped hands
  // prove that one choice counted.
  await game.tap("heads/head", { nth: 0, times: 2 });
  await turnTo(game, table, 0);
  expect(seen(game)).toMatchObject({ hand: partners, partnerHand: mine });

  // This time the table moves for the player, so the picker has to close without a tap.
  moveFor(table, "exchange");
  await game.advance(1500);
  moveFor(table, { swapWith: 2 });
  await game.advance(2500);
  expect([game.shows("picker"), seen(game).hand]).toEqual([false, idsAt(table, 0)]);
});

test("the arrows turn the way that play goes, and the speed-up is announced once", async () => {
  const game = await play();
  const table = await sitDown(game);
  const ring = game.find("Direction").first(game.engine.Skeleton)!.bone("bone_Circle")!;
  // Gives the signed turn within -180 to 179, also across the full circle. From 5 to 355 the sum
  // is 350 + 540 = 890, the remainder 170 and the result -10.
  const degreesASecond = async () => {
    const before = ring.angle;
    await game.advance(1000);
    return Math.round((ring.angle - before + 540) % 360) - 180;
  };
  // Clockwise play lowers the angle, by ten degrees a second at the normal pace.
  expect(await degreesASecond()).toBe(-10);
  moveFor(table, "reverse");
  // After the 4.5 seconds below, 60.5 are left, which the clock rounds down to 01:00.
  table.state.endsAt = Date.now() + 65_000;
  await game.advance(4500);
  expect(game.texts("Clock")).toEqual(["01:00"]);
  // Positive since the reverse card, and at the fast pace, because the ring has had its second of
  // waiting.
  expect(await degreesASecond()).toBe(80);
  // One more move while the game is fast must not bring the announcement again.
  moveFor(table, 0);
  await game.advance(2000);
  expect(heard(game, "speedUpEffect")).toBe(1);
});

test("a player whose entry fails is told, and enters with the next try", async () => {
  const game = await play();
  // Refuses one answer, so the next try can succeed.
  game.faults.plan(ACTION, { refuse: { code: 500, msg: "连接超时" }, times: 1 });
  const table = stageDuverIzu(game.world, [game.uid]);
  await game.until("连接超时");
  await game.until(() => table.state.phase === "turn");
  await game.advance(400);
  expect(seen(game)).toMatchObject({ anger: table.state.anger, hand: idsAt(table, 0) });
});

test("a party room that ends during the game leaves the table as it is", async () => {
  const game = await play();
  const room = stageRoom(game.world, BOB);
  await game.open("Party", { rid: room.rid });
  const table = await sitDown(game);
  game.world.part(Rooms).leave(BOB);
  await game.settle();
  expect([game.toasts.at(-1), game.scene]).toEqual(["房间已解散", "Zoz"]);
  // Playing on shows that the table still takes moves, beyond the scene still being there.
  await playSlot(game, 0);
  await turnTo(game, table, 1);
  expect(seen(game)).toMatchObject({ hand: idsAt(table, 0), turn: table.state.player });
});

test("a sleeper is played for until they take over again", async () => {
  const game = await play();
  const table = await sitDown(game, { hands: [[1, 1, 1, 1]] });
  // The first timeout plays a card for the player; the next one in their following turn brings the
  // takeover.
  await game.until("超时自动出牌");
  await turnTo(game, table, 0);
  await game.until("超时次数过多，进入托管状态随机出牌");
  await game.tap("取消托管");
  // Checked on both sides: the button has gone from the screen, and the table no longer plays for
  // the seat.
  expect([game.shows("取消托管"), table.state.seats[0]!.isAuto]).toEqual([false, false]);
});

test("an explosion is shown to its end; one that a cut interrupts leaves the cat as it was", async () => {
  const game = await play();
  const table = await sitDown(game);
  moveFor(table, 0);
  // From 96 a card of 10 goes past the limit, so the next move makes the cat explode on seat 1.
  await turnTo(game, table, 1, { anger: 96 });
  moveFor(table, 10);
  await game.until("explosion");
  // Cuts the line while the explosion is still being shown.
  game.cut();
  await game.until("网络断开，重连中...");
  await game.mend();
  await game.advance(3000);
  // The fatal card leaves the anger at 96, which lies above 95 and so belongs to stage 7.
  expect(seen(game)).toMatchObject({ anger: 96, stage: 7, out: [table.state.seats[1]!.uid] });

  await game.until(() => table.state.phase === "turn");
  moveFor(table, 0);
  await turnTo(game, table, 0);
  await playSlot(game, 0);
  await game.until("GameOut");
  await game.advance(1500);
  // Of five players the first one out came fifth, so the player, who is the second, comes fourth.
  expect(game.texts("GameOut")).toEqual([
    "第",
    "4",
    "名",
    String(table.outcomes.get(game.uid)!.coin),
    "确定",
  ]);
  await game.tap("确定");
  // The player now watches: the hand is empty, while the anger of the running game is still shown.
  expect([seen(game).anger, seen(game).hand, game.shows("观战中")]).toEqual([96, [], true]);
  await game.tap("btn_back");
  expect([game.scene, table.has(game.uid)]).toEqual(["Home", false]);
});

test("who is out learns place and coins though he was away, and reads them once", async () => {
  const game = await play();
  const table = await sitDown(game);
  table.state.anger = 96;
  // Collects the texts of the panel at each showing. Within this test it hides the imported helper
  // of the same name.
  const seen: string[][] = [];
  const lookAgain = async (isExpected: boolean) => {
    await game.advance(4000);
    expect(game.shows("GameOut")).toBe(isExpected);
    // The first four texts are the place and the coins; the label of the button is left out.
    if (isExpected) seen.push(game.texts("GameOut").slice(0, 4));
  };
  game.cut();
  // The player's own turn ends in the explosion while the line is cut, so no push can tell of it.
  moveFor(table, 10);
  await game.mend();
  await lookAgain(true);
  // The result has not been confirmed yet, so a reload has to bring it again.
  await game.reload();
  await lookAgain(true);
  await game.tap("确定");
  game.hide();
  await game.advance(300);
  await game.show();
  await lookAgain(false);
  // After the confirmation neither a return to the app nor a reload may show it once more.
  await game.reload();
  await lookAgain(false);
  const result = ["第", "5", "名", String(table.outcomes.get(game.uid)!.coin)];
  expect(seen).toEqual([result, result]);

  // The app is hidden while the cat explodes.
  const other = await play();
  const next = await sitDown(other);
  next.state.anger = 96;
  await playSlot(other, 1);
  await other.until("explosion");
  // Hidden as soon as the explosion is visible, so the rest of the show has to be made up for
  // after the return.
  other.hide();
  await other.advance(300);
  await other.show();
  await other.until("GameOut", { within: 3000 });
});

test("an end that is pushed long after the last explosion still opens the settlement", async () => {
  const game = await play({ isPlain: true });
  const table = await sitDown(game);
  const card = { id: 999, type: 1, score: 10 } as const;
  const uid = table.state.seats[1]!.uid;
  // A score of 100 sets off the explosion on screen, though the table plays on and sends no end of
  // its own.
  push(game, table, {
    event: PushEvent.PushEventDiscard,
    message: { uid, card, after_score: 100, last_score: 95 },
  });
  await game.advance(8000);
  expect(game.shows("GameSettle")).toBe(false);
  push(game, table, { event: PushEvent.PushEventGameOver, message: { type: 0, rank_infos: [] } });
  // The short limit makes sure that the settlement opens at once and does not wait for another
  // explosion.
  await game.until("GameSettle", { within: 500 });
});

test("the settlement offers friendship beside strangers only", async () => {
  const game = await play();
  const STRANGER = 10_000_009;
  game.world.part(Friends).join(game.uid, BOB);
  const table = await sitDown(game, { matchType: MatchType.SingleRoom }, [BOB, STRANGER]);
  await runOutOfTime(game, table);
  // Two others sat at the table, and the one who is a friend already gets no button.
  expect(game.findAll("GameSettle/addFriend").length).toBe(1);
  await game.tap("GameSettle/addFriend");
  expect(game.asked("/friend/deal_relation")).toBe(1);
});

test("the last explosion leads to the settlement though its victim has no seat on screen", async () => {
  const game = await play();
  const table = await sitDown(game, { matchType: MatchType.SingleRoom }, [BOB]);
  const { PlayerList } = await import("./head/PlayerList_DUMP");
  const seatOf = vi.spyOn(PlayerList, "getHeadPositionByUID");
  moveFor(table, 0);
  await turnTo(game, table, 1, { anger: 96 });
  moveFor(table, 10);
  await game.until("explosion");
  // Forgets earlier calls and takes the seat away from here on, so `PlayerOutEffect` has to skip
  // the strike.
  seatOf.mockClear().mockReturnValue(undefined);
  await game.until("GameSettle");
  // The position was asked for once, for the victim, and without a seat no strike is heard.
  expect([seatOf.mock.calls.flat(), heard(game, "outEffect")]).toEqual([[BOB], 0]);
});

test("whom the last explosion hits reads one result, to one tune", async () => {
  const game = await play();
  const table = await sitDown(game, { matchType: MatchType.SingleRoom }, [BOB]);
  // The card in slot 1 is a 10, so 95 is enough for the player to explode.
  table.state.anger = 95;
  await playSlot(game, 1);
  await game.until("GameSettle");
  await game.advance(2000);
  expect([heard(game, "outEffect"), heard(game, "out"), heard(game, "gameOver")]).toEqual([1, 0, 1]);
});

test("a card counts when its push comes, though it was answered long before", async () => {
  const game = await play();
  const table = await sitDown(game, { matchType: MatchType.SingleRoom }, [BOB]);
  table.state.anger = 20;
  // Spaces the pushes 1.5 seconds apart, so the answer to a play is there well before its push.
  spreadPushes(game, 1500);
  await playSlot(game, 1);
  await game.until(() => seen(game).anger === 30, { within: 5000 });
  await turnTo(game, table, 0, { anger: 97 });
  await game.advance(6000);
  await playSlot(game, 0);
  // Needs a wide limit, since delays add up when several pushes wait behind each other.
  await game.until("GameSettle", { within: 20_000 });
});

test("of two partners the last explosion shows its victim, and the settlement what the game's end has told", async () => {
  const game = await play();
  const table = await sitDown(game, { matchType: MatchType.TeamRoom }, [BOB, 10_000_003, LONER]);
  moveFor(table, 0);
  for (const seat of [2, 3]) {
    await turnTo(game, table, seat, { anger: 95 });
    // Set just before the second explosion, so the push of the game's end comes apart from that of
    // the card.
    if (seat === 3) spreadPushes(game, 300);
    moveFor(table, 10);
  }
  const { seats } = table.state;
  const names = seats.map(({ uid }) => game.world.players.get(uid).nickname);
  await game.until(names[3]!, { in: "PlayerOut" });
  // A later snapshot may call something else a player's coins and place.
  for (const seat of seats) Object.assign(seat, { rank: 3 - seat.rank, payout: { coin: 9999 } });
  table.leave(BOB);
  await game.until("GameSettle");
  await game.advance(2000);
  const shown = (part: string) => game.findAll(`player/${part}`).flatMap((node) => game.texts(node));
  // Coins of 0 are what the end has told. A 9999 would mean that the settlement had read the
  // changed seats, where `3 - rank` has also swapped the places 1 and 2.
  expect([shown("name"), shown("coin")]).toEqual([names, ["0", "0", "0", "0"]]);
});

test("one more game in pairs costs the stake again, and begins on a clean table", async () => {
  const game = await play();
  const table = await sitDown(game, { matchType: MatchType.Team });
  // The player goes out first and has to wait, because the partner plays on for the pair.
  table.state.anger = 95;
  await playSlot(game, 1);
  await game.until("队友还在战斗！");
  // Too little for the stake, so the first wish for another game leads to the store.
  game.me.coin = 150;
  await runOutOfTime(game, table);
  await game.until(() => game.services.account.getCoin() === game.me.coin);
  await game.tap("again");
  expect(game.toasts.at(-1)).toBe("金币不足");
  await game.tap("Store/back");
  const coins = (game.me.coin = 1000);
  // The coins were changed in the world alone, so the client has to fetch them before it can pay.
  await game.finish(game.services.account.updateUserInfo());
  await game.tap("again");
  await game.until(() => table.state.phase === "turn");
  await game.advance(400);
  // Exactly one stake is missing, so the refused wish has cost nothing.
  expect(game.me.coin).toBe(coins - MATCH_COST[table.seating.betLevel]!);
  expect(["GameSettle", "GameOut", "观战中"].filter((name) => game.shows(name))).toEqual([]);
  // Read after the pause, so that table and screen are compared at the same moment.
  const { anger, player: turn } = table.state;
  expect(seen(game)).toMatchObject({
    anger,
    turn,
    out: [],
    hand: idsAt(table, 0),
    partnerHand: idsAt(table, 1),
  });
});

test("whose wish for one more game is answered into a cut line comes to that game, and stays", async () => {
  const game = await play({ latency: 100 });
  const table = await sitDown(game, { matchType: MatchType.Team });
  await runOutOfTime(game, table);
  // Does not wait for the answer, so that the line can be cut while it is on its way.
  await game.tap("again", { settle: false });
  // With a latency of 100 ms the wish has reached the table by now, but its answer has not come
  // back.
  await game.advance(130);
  game.cut();
  await game.until(() => table.state.phase === "turn");
  await game.mend();
  // Long enough for a late reaction to the lost answer to show itself, such as leaving the table.
  await game.advance(15_000);
  expect([game.scene, game.shows("GameSettle")]).toEqual(["Zoz", false]);
});

test.each([0, 1])(
  "who has wished for one more game learns that there will be none once friends leave, also with %i answers lost",
  async (losses) => {
    const game = await play();
    const table = await sitDown(game, { matchType: MatchType.SingleRoom }, [BOB, LONER]);
    await runOutOfTime(game, table);
    await game.tap("again");
    // Planned after the wish has gone through, so the loss hits a later answer.
    if (losses) game.faults.plan(ACTION, { drop: true, times: losses });
    table.leave(LONER);
    table.leave(BOB);
    await game.until("房间已解散");
    await game.until(() => game.scene === "Home", { within: 5000 });
  },
);

test("a lost answer to leaving the settlement does not end the next game", async () => {
  const game = await play();
  await runOutOfTime(game, await sitDown(game));
  // Holds back the answer to leaving for a minute, far beyond the start of the next game.
  game.faults.plan(ACTION, { delay: 60_000, times: 1 });
  await game.tap("退出");
  expect(game.scene).toBe("Home");
  await sitDown(game);
  // Gives the pending request time to give up while the new game runs, which must not lead home.
  await game.advance(10_000);
  expect(game.scene).toBe("Zoz");
});

test("two friends play in a room, and again, until one of them goes", async () => {
  const game = await play({ uid: LONER });
  const bob = await game.other(BOB);
  const room = { gameType: GamePlayType.Angry, matchType: MatchType.SingleRoom };
  const { tid } = (await bob.ask("kmatch.CreateTeamReq", room)).teamInfo!;
  // Opens the app with the team's number, as an invited friend would.
  await game.reload({ query: { tid } });
  await game.tap("准备");
  await bob.ask("kmatch.StartGameReq", { tid });
  await game.until("等待玩家进入游戏");
  const table = tableOf(game);
  await game.tap("btn_back");
  // While someone has yet to enter, the back button gives a notice and does not leave.
  expect(toast(game)).toBe("有玩家未进入，请继续等待！");
  await order(bob, table, Command.EnterGame);
  push(game, table, { event: PushEvent.PushEventChat, message: { send_uid: BOB, msg_content: "你好" } });
  await game.until(`${game.world.players.get(BOB).nickname}：你好`);
  await runOutOfTime(game, table);

  await game.tap("again", { times: 2 });
  // Two taps leave one sign of the wish, and the button has turned grey.
  expect([game.shows("againGrey"), game.findAll("oneMore").length]).toEqual([true, 1]);
  // The line is cut before the friend agrees, so the new game begins while the player is away.
  game.cut();
  await order(bob, table, Command.OneMoreGame);
  await game.until(() => table.state.phase === "turn");
  await game.mend();
  await game.advance(1500);
  expect(game.shows("GameSettle")).toBe(false);
  // The friend opened the team and has seat 0, which gives the player seat 1.
  expect(seen(game)).toMatchObject({ anger: table.state.anger, hand: idsAt(table, 1) });

  await runOutOfTime(game, table);
  // The player is in no clan, yet gets no invitation to one after a game among friends.
  expect(game.shows("joinClan")).toBe(false);
  await order(bob, table, Command.Quit);
  await game.until("player/left");
  await game.tap("again");
  expect(toast(game)).toBe("房间已解散");
  await game.until(() => game.scene === "Home", { within: 8000 });
});

test("two pairs play in a custom room until one is out, and again; without the partner there is no third game", async () => {
  const game = await play();
  const [bob, cleo, dan] = [await game.other(BOB), await game.other(10_000_003), await game.other(LONER)];
  const room = { gameType: GamePlayType.Angry, matchType: MatchType.TeamRoom };
  const { tid } = (await bob.ask("kmatch.CreateTeamReq", room)).teamInfo!;
  await game.reload({ query: { tid } });
  await game.tap("准备");
  // The rivals join after the first pair and so take seats 2 and 3.
  for (const rival of [cleo, dan]) {
    await rival.ask("kmatch.JoinTeamReq", { tid });
    await rival.ask("kmatch.ReadyReq", { tid, isReady: true });
  }
  await bob.ask("kmatch.StartGameReq", { tid });
  await game.until("等待玩家进入游戏");
  const table = tableOf(game);
  // The player's own client enters by itself; the other three have to be entered by hand.
  for (const other of [bob, cleo, dan]) await order(other, table, Command.EnterGame);
  await game.until(() => table.state.phase === "flip");
  await turnTo(game, table, 2);
  // The player is the second of the pair, and so sits on the left.
  const sideOf = (target: string) => Math.sign(game.find(target).x);
  expect([sideOf("Seats/seat1"), sideOf("partnerHand"), game.texts("Seats/seat1")]).toEqual([
    -1,
    1,
    [game.me.nickname],
  ]);
  expect(seen(game)).toMatchObject({ hand: idsAt(table, 1), partnerHand: idsAt(table, 0) });

  table.state.anger = 95;
  moveFor(table, 10);
  await turnTo(game, table, 3);
  expect(seen(game)).toMatchObject({ anger: 95, out: [cleo.uid] });
  // With this explosion both rivals are out, which ends the game.
  moveFor(table, 10);
  await game.until(game.world.players.get(LONER).nickname, { in: "PlayerOut" });
  await game.until("GameSettle");
  await game.advance(2000);
  const names = [BOB, game.uid, cleo.uid, LONER].map((uid) => game.world.players.get(uid).nickname);
  expect(game.findAll("player/name").flatMap((node) => game.texts(node))).toEqual(names);

  await game.tap("again");
  for (const other of [bob, cleo, dan]) await order(other, table, Command.OneMoreGame);
  await game.until(() => table.state.phase === "turn");
  await game.advance(400);
  expect(seen(game)).toMatchObject({ out: [], hand: idsAt(table, 1), partnerHand: idsAt(table, 0) });

  await runOutOfTime(game, table);
  await order(bob, table, Command.Quit);
  // The partner's leaving turns the button grey, and the way out then leads to the room instead of
  // the home page.
  await game.until("againGrey");
  await game.tap("退出");
  await game.until(() => game.top === "Room");
});

test("leaving a running game asks first, and counts even without a network", async () => {
  const game = await play();
  const table = await sitDown(game);
  await game.tap("btn_back");
  // Thinking it over closes the question and keeps the game, so the next tap on the back button
  // has to ask again.
  await game.tap("再想想");
  await game.tap("btn_back");
  // Cut before the confirmation: the player gets home at once, and the table learns of the flight
  // after the line is mended.
  game.cut();
  await game.tap("确认退出");
  await game.mend();
  await game.advance(3000);
  expect([game.scene, table.state.seats[0]!.hasFled]).toEqual(["Home", true]);
});

test("a game that does not start, and one that is gone, both lead home", async () => {
  const game = await play();
  // The second player is seated but never enters, so the game cannot begin.
  stageDuverIzu(game.world, [game.uid, BOB]);
  await game.until("有玩家未加入游戏，请返回重试", { within: 35_000 });
  game.hide();
  await game.show();
  // Returning to the app while the first notice is open must not put the other notice on screen.
  expect(game.shows("游戏已结束")).toBe(false);
  await game.tap("确定");
  expect(game.scene).toBe("Home");

  const table = await sitDown(game);
  game.cut();
  // Closed while the line is cut, so the client finds out when it connects again.
  table.close();
  await game.mend();
  expect(game.texts()).toEqual(expect.arrayContaining(["提示", "游戏已结束"]));
  await game.tap("确定");
  await game.until(() => game.scene === "Home");
});

test("a watcher sees the friend's seat and the backs of the cards, and changes nothing", async () => {
  const game = await play();
  const table = stageDuverIzu(game.world, [BOB], { puppets: true });
  table.enter(BOB);
  await game.until(() => table.state.phase === "flip");
  const { ZozStaticData } = await import("client/Scripts/ZozAdaptor/ZozStaticData");
  // Has to be set before the scene is switched, so that the table opens for a watcher from the
  // start.
  Object.assign(ZozStaticData, { isWatcher: true, watchId: BOB, rid: table.seating.rid });
  (await import("client/Scripts/Utils/AssetUtil")).AssetUtil.switchScene("Zoz");
  await turnTo(game, table, 0);
  await game.advance(2000);
  const faces = game.findAll("card/face").map((node) => node.get(game.engine.Sprite)!.frame?.address);
  // All four cards show `card_0`, the back, though the table knows their faces.
  expect([faces, seen(game).anger]).toEqual([Array(4).fill("Zoz|card/card_0"), table.state.anger]);
  // The watcher's drag must not reach the table, which stays in the same turn.
  await playSlot(game, 0);
  expect(table.state.phase).toBe("turn");
  moveFor(table, "exchange");
  await game.advance(4000);
  // The picker belongs to the player who exchanges, so the watcher sees just the resulting hand.
  expect([game.shows("picker"), seen(game).hand]).toEqual([false, idsAt(table, 0)]);
  await game.tap("btn_back");
  // The watcher's leaving keeps the friend at the table and clears the watcher flag for the next
  // game.
  expect([game.scene, table.has(BOB), ZozStaticData.isWatcher]).toEqual(["Home", true, false]);
});

test("the card editor needs the consent of both the client and the server", async () => {
  const game = await play();
  const table = await sitDown(game);
  // Holding a card opens nothing as long as the client does not run from a debug address.
  await game.tap("hand/slot0/card", { hold: 1100 });
  expect(game.shows("CardEditor")).toBe(false);
  Object.assign((await import("./App")).app.platform, { isDebugUrl: true });
  await game.tap("hand/slot0/card", { hold: 1100 });
  await game.tap("card_2");
  await game.tap("确定");
  // The server has refused, so the card keeps its 3 and the editor stays open for the second tap.
  expect(table.state.seats[0]!.cards[0]!.score).toBe(3);
  game.world.part(CatTables).allowsCardEditor = true;
  await game.tap("确定");
  expect(table.state.seats[0]!.cards[0]!.score).toBe(-10);
  // The picture in the hand has followed too, through the event sent after the server's consent.
  expect(game.find("hand/slot0/face").get(game.engine.Sprite)!.frame?.address).toBe("Zoz|card/card_2");
});
