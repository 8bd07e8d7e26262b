/*
 * Plays the client against the game's server code in one test world, and checks that the screen
 * agrees with the server's state. sitDown seats the user at a table that a callback has staged;
 * act then makes a move with a given roll, and load sets the dice for later ones. shownOn reads
 * the screen and truthOf the server, so most turns end with a comparison of the two. Waiting runs
 * on the game's clock, in milliseconds, and the limits on it are part of what is tested.
 */
import { expect, test, vi } from "vitest";
import { createRoom } from "client/games/RoomGame/testing";
import { tmproom } from "client/Scripts/Service/protobuf";
import { absences } from "client/social/Party/testing";
import { Board } from "server/features/diziVive/board";
import { Friends } from "server/features/friends/friends";
import { stageLobby, type StagedGame } from "server/features/diziVive/testing";
import { Rooms } from "server/features/party/rooms";
import { play, type Game } from "testing";
import { rankingOf, shownOn, shownRanking, sitDown, tapCard, truthOf } from "./testing";

const { BCSkillType: Card, BCGridEventType: Event } = tmproom;
/**
 * Uids of two more accounts, which join the owner's room through connections of their own.
 */
const [BOB, CAROL] = [10_000_004, 10_000_005];

/**
 * Balances in seat order, the user's first wherever sitDown has seated the user in seat 1.
 */
const coinsOf = ({ state }: StagedGame) => state.seats.map(({ curCoin }) => curCoin);

/** Waits for the next player's turn, where the screen must show what the server has. */
async function endOfTurn(game: Game, { state }: StagedGame): Promise<void> {
  // Both conditions are needed. The server moves on while the screen is still playing the turn,
  // and the text for another player's turn alone could be left from earlier.
  await game.until(() => state.turn.uid !== game.uid && game.shows(/的回合$/));
  expect(shownOn(game)).toEqual(truthOf(state, game.uid));
}

/** The game is cut down to one round, in which the server moves for the user. */
async function playToRanking(game: Game): Promise<void> {
  // Needs a running game in the room where the user is, otherwise there is no table to read.
  const { state } = game.world.part(Rooms).of(game.uid)!.part(Board).table!;
  state.maxRound = 1;
  // The user does nothing here, so each of their turns has to time out first, hence the long
  // limit.
  await game.until(() => game.top === "VEzevGameOverPopup", { within: 300_000 });
  expect(shownRanking(game)).toEqual(rankingOf(state));
}

/**
 * A bond is kept on both sides: each of the two seats holds the other's uid.
 */
function bind({ state: { seats } }: StagedGame): void {
  [seats[0]!.bindUid, seats[1]!.bindUid] = [seats[1]!.uid, seats[0]!.uid];
}

test("quick entry leads to bots who make a table, and start when the player is ready", async () => {
  const game = await play();
  await game.open("VEzevMatch", { roomType: tmproom.RoomType.DiziVive });
  await game.tap("快速加入");
  await game.tap("加入对局");
  await game.advance(60_000);
  // Three ready signs are the bots'. The game must still be waiting, since the user has not
  // confirmed yet.
  expect(game.findAll("icon_ready")).toHaveLength(3);
  await game.tap("准备");
  await game.until(/方先行/);
  await game.until(/的回合$/);
  const { state } = game.world.part(Rooms).of(game.uid)!.part(Board).table!;
  expect(shownOn(game)).toEqual(truthOf(state, game.uid));
  // Each game begins with two cards in the user's hand.
  expect(shownOn(game).hand).toHaveLength(2);
  await playToRanking(game);
});

test("bots come to a room of one's own, and play it to a ranking that loads slowly", async () => {
  const game = await play();
  await createRoom(game, tmproom.RoomType.DiziVive);
  await game.tap("加入对局");
  await game.until(() => game.findAll("icon_ready").length === 4);
  // The test never taps the ready button, yet one such request has gone out: taking a seat in
  // one's own room sends it.
  expect(game.asked("tmproom.GameReadyRsp")).toBe(1);
  await game.tap("开始游戏");
  const { AssetsHandler } = await import("client/Scripts/AssetsManager/AssetsHandler");
  // The real loader is kept before the spy takes its place; otherwise the replacement would call
  // itself without end.
  const load = AssetsHandler.loadPrefab.bind(AssetsHandler);
  vi.spyOn(AssetsHandler, "loadPrefab").mockImplementation(async (bundle, path, holder) => {
    // Only the ranking is held back, by 5000 ms. Other prefabs load as usual, so the game itself
    // is not slowed.
    if (path.endsWith("GameOverPopup")) await new Promise((resolve) => setTimeout(resolve, 5000));
    return load(bundle, path, holder);
  });
  await playToRanking(game);
});

test("bots play for who only watches, and then offer a seat", async () => {
  const game = await play();
  const room = game.world.part(Rooms).list(tmproom.RoomType.DiziVive)[0]!;
  await game.open("Party", { rid: room.rid });
  await game.until("可点击加入", { within: 120_000 });
  // A spectator has no hand, so the layer for it must not show.
  expect(game.shows("cardLayer")).toBe(false);
  await game.tap("可点击加入");
  await game.tap("确定");
  await game.until("开始移动", { within: 120_000 });
  // The table is read only now, because the game that the user joined is a later one than the game
  // watched at first.
  expect(shownOn(game)).toEqual(truthOf(room.part(Board).table!.state, game.uid));
});

test("the owner sets the terms, and starts once the others are ready", async () => {
  const game = await play();
  const room = stageLobby(game.world, game.uid, { bots: 0 });
  await game.open("Party", { rid: room.rid });
  await game.tap("设置");
  await game.tap("确认");
  // Confirming unchanged values closes the popup without a request to the server.
  expect(game.asked("tmproom.BCModWinConditionRsp")).toBe(0);
  await game.tap("设置");
  await game.tap("maxRound/item");
  await game.tap("无限");
  // The round limit has been chosen but not confirmed. It has to outlast a visit to another page
  // and back.
  await game.open("Vip");
  await game.tap("Vip/back");
  await game.tap("baseLevel/item");
  // The search is limited to this list, since the same number may stand in another one.
  await game.tap("3", { in: "baseLevel" });
  await game.tap("确认");
  // The winning amount was not touched and must still be 20000 beside the two new values.
  expect(game.texts()).toEqual(
    expect.arrayContaining(["回合数：无限", "获胜喵币数：20000", "初始基地等级：3"]),
  );

  // Alone at the table the owner gets the first of the two toasts checked below. The second comes
  // when another player sits there but is not ready.
  await game.tap("开始游戏");
  const [bob, carol] = [await game.other(BOB), await game.other(CAROL)];
  for (const other of [bob, carol]) {
    other.rid = room.rid;
    await other.ask("tmproom.EnterRoomReq", {});
  }
  await bob.ask("tmproom.JoinGameReq", { gridId: 9 });
  await expect(bob.ask("tmproom.StartGameReq", {})).rejects.toThrow("只有房主");
  await game.tap("开始游戏");
  expect(game.toasts).toEqual(["至少需要2名玩家才能开始游戏", "还有玩家没有准备"]);
  await bob.ask("tmproom.GameReadyReq", {});
  await game.tap("开始游戏");
  await game.until("回合数：1/无限");

  // Counts the cards whose type a client was told; hidden cards arrive without one.
  const knownCards = (other: typeof bob) =>
    other
      .pushes("tmproom.PushBCGameStart")[0]!
      .gameInfo!.gamers.map(({ cards }) => cards.filter(({ skillType }) => skillType).length);
  // The other player sees only their own two cards, in the third place because they sat down at
  // grid 9. The spectator sees none.
  expect([knownCards(bob), knownCards(carol)]).toEqual([
    [0, 0, 2, 0],
    [0, 0, 0, 0],
  ]);
  await expect(carol.ask("tmproom.BCMoveReq", {})).rejects.toThrow("你不在这局游戏中");
  await expect(carol.ask("tmproom.JoinGameReq", { gridId: 9 })).rejects.toThrow("不能加入");
  await bob.ask("tmproom.UnSitReq", {});
  await game.until("蓝色方");
  await game.tap("可点击加入");
  expect(game.toasts.at(-1)).toBe("你已经加入了这局游戏");
  await carol.ask("tmproom.JoinGameReq", { gridId: 9 });
  // The new player sits at grid 9 but is listed second, right after the owner, as no one sits
  // between them.
  await game.until(() => shownOn(game).players[1]?.uid === CAROL);
});

test("the move tip only moves when confirmed, and cards say why they cannot be played", async () => {
  const game = await play();
  const staged = await sitDown(game, (staged) => staged.give(1, Card.BCDismantle, Card.BCBigNumber));
  await game.tap("使用卡牌");
  await tapCard(game, 0);
  // A card that cannot be played now can still be selected, and its text is shown. Only the
  // attempt to use it is refused.
  expect(game.shows("可拆除遇到的炸弹")).toBe(true);
  await game.tap("使用卡牌");
  expect(game.toasts).toEqual(["请选择卡牌", "拆除卡只能在踩到炸弹时使用"]);
  await game.tap("开始移动");
  await game.tap("取消");
  // Cancelling the warning must not have sent a move.
  expect(game.asked("tmproom.BCMoveRsp")).toBe(0);

  await tapCard(game, 1);
  await game.tap("使用卡牌");
  await game.until("icon_big");
  // A 2 leads from grid 1 to the turret on grid 3, which asks for a throw.
  staged.load(2);
  await game.tap("开始移动");
  await game.tap("不再提示");
  await game.tap("确认");
  await game.until("投掷炸弹");
  await game.tap("投掷炸弹");
  // The big-number card leaves only 4, 5 or 6. The back-reference demands that the number of bombs
  // equals the number thrown.
  await game.until(/^点数为([456])，将发射\1颗炸弹$/);
  await game.tap("发射炸弹");
  await endOfTurn(game, staged);
  // The popup stores the tick as it is confirmed, and storage keeps it as text.
  expect(game.device.storage.get("bc_gamer_move_tip_close")).toBe("true");
});

test("a partner pays for the same bombs, less the pair's own, and draws on the grid beneath", async () => {
  const game = await play();
  const staged = await sitDown(game, (staged) => {
    bind(staged);
    // Three bombs on grid 4: a level 2 of the partner, a doubled level 3 of seat 3, and the user's
    // own.
    staged.mine(4, 2, 2);
    staged.mine(4, 3, 3, true);
    staged.mine(4, 1, 1);
  });
  staged.act({ do: "move" }, 3);
  await game.until("踩到炸弹，共需支付6400喵币，是否拆弹");
  await game.tap("btnConfirm");
  // The refusal leaves the question open, so it can still be declined below.
  expect(game.toasts).toEqual(["没有拆除卡牌"]);
  await game.tap("不拆除");
  await endOfTurn(game, staged);
  // The partner's bomb costs 1600 and the doubled one 4800. The user pays both, 6400. The partner
  // receives 1600 and pays only the 4800, and seat 3 is paid twice.
  expect(coinsOf(staged)).toEqual([3000 - 6400, 3000 + 1600 - 4800, 3000 + 2 * 4800, 3000]);
  // The grid under the bombs gives two cards to each of the pair.
  expect(staged.state.seats.map(({ cards }) => cards.length)).toEqual([2, 2, 0, 0]);
  // The user's own bomb is the only one that stays.
  expect(staged.state.grids[3]!.bombs).toMatchObject([{ uid: game.uid }]);
});

test("a partner follows an upgrade, and a reconnect brings the offer back", async () => {
  const game = await play();
  const staged = await sitDown(game, (staged) => {
    bind(staged);
    // From grid 16 a roll of 1 completes the ring and ends on the user's base.
    staged.seat(1).gridId = 16;
  });
  staged.act({ do: "move" }, 1);
  game.cut();
  // The connection drops right after the move, and the first two requests for the state are
  // refused. The offer therefore has to come from a later one that succeeds.
  game.faults.plan("tmproom.BCSyncGameInfoRsp", { refuse: { code: 500, msg: "繁忙" }, times: 2 });
  await game.mend();
  await game.until("当前基地等级为1，是否要花费1600喵币升级，升级后，炸弹基础效果变更为Lv.2");
  await game.tap("确认升级");
  await endOfTurn(game, staged);
  expect(staged.state.seats.map(({ baseLevel }) => baseLevel)).toEqual([2, 2, 1, 1]);
  // Both pay the full price: 3000 - 1600 = 1400 each, though only the user was asked.
  expect(coinsOf(staged)).toEqual([1400, 1400, 3000, 3000]);
});

test("a board does not wait for its players' names, and fills them in when they come", async () => {
  const game = await play();
  game.allowError(/multi_get_user_info/);
  // No number of times is given, so these requests are refused until the faults are cleared below.
  game.faults.plan("/user/multi_get_user_info", { refuse: { code: 500, msg: "繁忙" } });
  const staged = await sitDown(game, ({ state }) => (state.turn = state.seats[2]!));
  const { nickname } = game.world.players.get(staged.seat(3).uid);
  // Until the name is known, the turn is announced by the seat's colour.
  await game.until("蓝色方的回合", { within: 500 });
  game.faults.clear();
  await game.until(`${nickname}的回合`, { within: 6000 });
  expect(game.texts("infoLayer")).toContain(nickname);
});

test("a rampage that wins the game counts in the ranking, and a name cannot bring markup in", async () => {
  // The name is set before the client starts, so no earlier one can have been loaded.
  const game = await play({ prepare: (world, { uid }) => (world.players.get(uid).nickname = "<b>猫</b>") });
  const staged = await sitDown(game, (staged) => {
    staged.seat(1).zado = { uid: game.uid, zadoLevel: 9, doubleDamage: false, zadoId: 99 };
    // Index 5 is grid 6, where the roll of 5 ends. The game is won on the way, so the coins of
    // this event are not in the totals below.
    staged.state.grids[5]!.gridEvent = Event.BCGE_GatherCoin;
  });
  staged.act({ do: "move" }, 5);
  // The tags must show as plain characters. Had they been read as markup, they would be gone from
  // the text.
  await game.until(/^<b>猫<\/b>发起横冲直撞，使用9级炸弹爆破了/);
  await game.until("23000", { in: "VEzevGameOverPopup" });
  // Everyone starts with 3000. The blast moves 20000, which gives 23000 for the winner and -17000
  // for the one who was hit.
  expect(game.texts("VEzevGameOverPopup")).toContain("-17000");

  const fetched = game.asked("tmproom.BCSyncGameInfoRsp");
  game.cut();
  await game.mend();
  // A reconnect after the end must neither fetch the state again nor take the ranking away.
  expect([game.top, game.asked("tmproom.BCSyncGameInfoRsp")]).toEqual(["VEzevGameOverPopup", fetched]);
  const strangers = game.findAll("btn_add").length;
  // The others have already applied, so a single tap makes a friendship and removes that player's
  // button.
  game.world.part(Friends).of(game.uid).applicants = new Set(staged.state.seats.map(({ uid }) => uid));
  await game.tap("btn_add");
  expect([game.toasts.at(-1), game.findAll("btn_add").length]).toEqual(["你们已经是好友了", strangers - 1]);
  await game.tap("确定");
  await game.until("开始游戏");
});

test.each(["cut off", "on the home page"])(
  "who is %s during the winning move comes back to the final board and its ranking",
  async (where) => {
    const game = await play();
    // Seat 2 is 500 short of 20000. The user's roll of 4 ends on its base and costs 800, so it
    // wins with 20300 and the user is left with 2200.
    const staged = await sitDown(game, (staged) => (staged.seat(2).curCoin = 19_500));
    if (where === "cut off") game.cut();
    else await game.tap("icon_back");
    staged.act({ do: "move" }, 4);
    // The client must still be away when the game ends, so the wait looks at the server alone.
    await game.until(() => staged.state.isOver);
    if (where === "cut off") await game.mend();
    else await game.open("Party", { rid: staged.room.rid });
    await game.until(() => game.top === "VEzevGameOverPopup");
    expect([shownRanking(game), shownOn(game).players[0]!.gridId]).toEqual([[20_300, 3000, 3000, 2200], 5]);
    await game.tap("确定");
    await game.until("开始游戏");
  },
);

test.each(absences)("a return from %s comes straight to the user's own turn", async (_, leave) => {
  const game = await play();
  // Seat 4 moves first, so the turn after it is the user's and begins during the absence.
  const staged = await sitDown(game, ({ state }) => (state.turn = state.seats[3]!));
  const comeBack = await leave(game);
  staged.act({ do: "move" }, 5);
  await game.until(() => staged.state.turn.uid === game.uid && staged.state.phase === "move");
  await comeBack();
  // The short limit demands that the current state is shown at once, not that the other player's
  // turn is played over.
  await game.until("开始移动", { within: 500 });
  expect(shownOn(game)).toEqual(truthOf(staged.state, game.uid));
});

test.each([0, 50])(
  "a game that starts %i ms before a page covers its room opens nothing over that page",
  async (ms) => {
    const game = await play();
    const room = stageLobby(game.world, game.uid);
    await game.open("Party", { rid: room.rid });
    // The start comes straight from the server, so the page can cover the room before or during
    // the opening.
    room.part(Board).start(game.uid);
    await game.advance(ms);
    await game.finish(game.services.uiManager.openWhenFree("Vip"));
    await game.advance(3000);
    expect(game.top).toBe("Vip");
    await game.tap("Vip/back");
    // Back in the room the table must be there almost at once, without the opening that was passed
    // over.
    await game.until("cardLayer", { within: 500 });
    await game.until(/的回合$/);
  },
);

test("a player who lets the time pass twice is played for; the room's end takes the opening with it", async () => {
  const game = await play();
  // The automatic move takes this 2 to the turret on grid 3, which asks again, so the time can
  // pass a second time within one turn.
  const staged = await sitDown(game, (staged) => staged.load(2));
  await game.until("超时", { within: 60_000 });
  expect(staged.seat(1).isAuto).toBe(true);

  game.world.part(Rooms).leave(game.uid);
  await game.settle();
  await game.closePopups();
  const room = stageLobby(game.world, game.uid);
  await game.open("Party", { rid: room.rid });
  await game.tap("开始游戏");
  await game.until(() => game.top === "VEzevGameStartPopup");
  // Turning the room into another type while the opening plays ends the game's view, and the popup
  // has to go with it.
  room.change({ ...room.look, roomType: tmproom.RoomType.Chat });
  await game.advance(2000);
  expect(game.top).toBe("Party");
  // Leaves time for steps of the closed opening that might still be waiting, which would raise an
  // error if they ran on.
  await game.advance(20_000);
});
