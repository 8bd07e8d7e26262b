/*
 * Follows a whole game through the user's eyes: lobby, ways in, turns, challenges, wires,
 * rankings, and returns after an absence. Tests act on the real page and drive the other seats
 * through `move` or by changing the server's state, then compare what is shown with that state.
 * Faults such as refused, delayed or lost answers are planned just before the step they should
 * hit. To make the end come quickly, seats are marked as out or left with their live wire.
 */
import { expect, test, vi } from "vitest";
import type { RodUroGuidePopup } from "client/games/RodUroGuide/Scripts/RodUroGuidePopup";
import { createRoom } from "client/games/RoomGame/testing";
import { tmproom } from "client/Scripts/Service/protobuf";
import { absences } from "client/social/Party/testing";
import { BOTS, isBot } from "server/bots";
import { Friends } from "server/features/friends/friends";
import { Rooms } from "server/features/party/rooms";
import { SEARCH_MS, Searches } from "server/features/party/searches";
import { CardRoom } from "server/features/rodUro/cardRoom";
import { puppetsOf, stageRodUro, startRigged } from "server/features/rodUro/testing";
import { play, type TestGame } from "testing";
import { begin, inLobby, nextTurn, select, shownHand, shownTable } from "./testing";

const BOB = 10_000_002;
const roomType = tmproom.RoomType.RodUro;
/** The subject is 1, and 4 is wild. */
const hands = [
  [1, 4, 2, 3, 3],
  [1, 4, 2, 2, 2],
];

/**
 * "准备" counts only as a whole text, with or without "取消", so hints that merely contain the word
 * are left out. The other words count wherever they appear.
 */
const buttons = (game: TestGame) =>
  game.texts("PendingLayer").filter((text) => /^(取消)?准备$|匹配|对局|开始|离开/.test(text));
const heard = (game: TestGame, file: RegExp) => game.device.sounds.some((sound) => file.test(sound));

test("the lobby offers each member what they can do, and tells why the server refuses", async () => {
  // One coin less than the 200 that let the player join further down.
  const game = await play({ prepare: (world, { uid }) => (world.players.get(uid).coin = 199) });
  const bob = await game.other(BOB);
  const { room, cardRoom } = stageRodUro(game.world, BOB, [BOB], 1);
  await game.open("Party", { rid: room.rid });
  await game.tap("加入对局");
  expect([game.toasts.at(-1), buttons(game)]).toEqual(["金币不足，不能加入对局", ["加入对局"]]);
  game.me.coin = 200;
  await game.tap("加入对局");
  expect([buttons(game), !!room.seatOf(game.uid)]).toEqual([["准备", "离开"], true]);
  await game.tap("准备");
  expect(buttons(game)).toEqual(["取消准备", "离开"]);
  // The server refuses by itself as well, whatever buttons the page offers.
  expect(() => cardRoom.start(game.uid)).toThrow("只有队长");

  // With BOB out of the table the user is the one who can search and start.
  cardRoom.leave(bob.uid);
  await game.tap("匹配开局");
  await game.advance(2000);
  // The taps take some time too, so the search clock may already show 3 seconds.
  expect([buttons(game), game.shows(/^00:0[23]$/)]).toEqual([["取消匹配", "离开"], true]);
  await game.tap("取消匹配");
  // BOB comes back without being ready, which is what the refusal below is about.
  for (const uid of [BOB, room.bringBot(), room.bringBot()]) cardRoom.join(uid);
  await game.tap("开始游戏");
  expect(game.toasts.at(-1)).toBe("还有玩家没有准备");
  cardRoom.ready(BOB, true);
  await game.tap("开始游戏");
  await nextTurn(game);
  expect([game.shows("PendingLayer"), shownHand(game)]).toEqual([false, cardRoom.handOf(game.uid)]);
});

const ways: Record<string, (game: TestGame) => Promise<void>> = {
  async "quick entry"(game) {
    // This game's page has no button for it: it offers matching there.
    const page = await game.open("VEzevMatch", { roomType });
    // The page's handler is called directly and awaited, as there is nothing to tap.
    await game.finish(page!.onTouchQuickJoin());
    await game.advance(6000);
    await game.tap("加入对局");
    await game.tap("准备");
  },
  async matching(game) {
    await game.open("VEzevMatch", { roomType });
    await game.tap("匹配开局");
  },
  async "a room of one's own"(game) {
    await createRoom(game, roomType);
    await game.tap("加入对局");
    await game.tap("匹配开局");
  },
};

test.each(Object.keys(ways))("%s leads to a game against three bots, and to its ranking", async (way) => {
  const game = await play();
  await ways[way]!(game);
  await nextTurn(game);
  const cardRoom = game.world.part(Rooms).of(game.uid)!.part(CardRoom);
  // The three others must be bots, whichever way led here.
  expect(cardRoom.players.filter((uid) => !isBot(uid))).toEqual([game.uid]);
  expect(shownHand(game)).toEqual(cardRoom.handOf(game.uid));
  // Whichever wire a seat cuts next is now its live one, so the game is soon over.
  for (const seat of cardRoom.table!.state.seats) seat.wireIds = [seat.liveWire];
  await game.until(() => game.top === "RodUroGameOverPopup", { within: 900_000 });
  await game.until(game.me.nickname, { in: "RodUroGameOverPopup" });
});

test.each(["enters", "creates"])(
  "a player who %s a room during a search gives the search up",
  async (deed) => {
    const game = await play();
    const other = stageRodUro(game.world, (await game.other(BOB)).uid, [BOB], 1).room;
    await ways.matching!(game);
    if (deed === "enters") await game.open("Party", { rid: other.rid });
    else for (const text of ["创建房间", "确定"]) await game.tap(text);
    const room = game.world.part(Rooms).of(game.uid)!;
    await game.until("PendingLayer");
    // The buttons are read before the long wait, so that they show the state right after the
    // arrival.
    const offered = buttons(game);
    // A search that was still running would have found its game by the end of this time and taken
    // the player out of the room.
    await game.advance(SEARCH_MS);
    expect([offered, game.world.part(Rooms).of(game.uid)?.rid]).toEqual([["加入对局"], room.rid]);
  },
);

test("a watcher who leaves a room during its search does not take the search along", async () => {
  const game = await play();
  const { room } = stageRodUro(game.world, (await game.other(BOB)).uid, [BOB], 1);
  const next = stageRodUro(game.world, BOTS[0]!, [], 0).room;
  await game.open("Party", { rid: room.rid });
  // BOB's room searches while the user only watches it; the user must not be carried along after
  // moving to the next room.
  game.world.part(Searches).start(BOB, 2);
  await game.until("正在匹配");
  await game.open("Party", { rid: next.rid });
  await game.advance(SEARCH_MS);
  expect(buttons(game)).toEqual(["加入对局"]);
});

test.each(["cut off", "fetching the game"])(
  "who is %s at the end still gets the ranking, once",
  async (how) => {
    const game = await play();
    const { state, move, cardRoom } = await begin(game, { hands });
    await nextTurn(game);
    // Seats 2 and 3 are out, so the next explosion decides the game between seats 0 and 1.
    Object.assign(state.seats[2]!, { rank: 3, hand: [] });
    Object.assign(state.seats[3]!, { rank: 4, hand: [] });
    // Of the cards 1, 4, 2, 3, 3 only two fit the subject 1, so three played cards must hold a
    // lie. The challenge succeeds, and the cut of wire 1 puts the user out.
    move(3);
    move("challenge");
    move({ cut: 1 });
    // The moves are made on the server in one go, and the line is cut before the game is over.
    game.cut();
    if (how === "fetching the game") {
      // The line is mended early but the answer about the game takes 8 s, so the end falls into
      // the fetch. In the other case the line stays down until the table is gone.
      game.faults.plan("tmproom.LCSyncGameInfoRsp", { delay: 8000, times: 1 });
      await game.mend();
    }
    await game.until(() => !cardRoom.table);
    await game.mend();
    await game.until(() => game.top === "RodUroGameOverPopup");
    await game.until("200", { in: "RodUroGameOverPopup" });
    await game.tap("确定");
    // Time for a second ranking, which would hide the lobby again.
    await game.advance(2000);
    expect([game.top, game.shows("开始游戏")]).toEqual(["Party", true]);
  },
);

test.each(["covered by a page", "only a bubble on the home page"])(
  "the result of a game that ends in a room %s is told there",
  async (how) => {
    const game = await play();
    const { state, move, cardRoom, room } = await begin(game, { hands });
    await nextTurn(game);
    if (how === "covered by a page") await game.open("Vip");
    else await game.tap("icon_back");
    // The two seats are put out so that a single lost challenge ends the game.
    for (const seat of state.seats.slice(2)) Object.assign(seat, { rank: 3, hand: [] });
    move(3);
    move("challenge");
    move({ cut: 1 });
    await game.until(() => !cardRoom.table);
    await game.advance(5000);
    // The ranking must not open over another page; it waits until the room is seen again.
    expect(game.top).toBe(how === "covered by a page" ? "Vip" : "TabRoot");
    if (how === "covered by a page") await game.tap("Vip/back");
    else await game.open("Party", { rid: room.rid });
    await game.until(game.me.nickname, { in: "RodUroGameOverPopup" });
    await game.tap("确定");
    await game.until("开始游戏");
    expect(game.top).toBe("Party");
  },
);

test("on a slow line a spinner turns in the room until its table has loaded", async () => {
  const game = await play();
  const { room } = stageRodUro(game.world, BOB, [BOB], 1);
  game.slowScripts(500);
  let bare = 0;
  // Counts the frames in which the room is open but shows neither its table nor the spinner. A few
  // are allowed for the change from one to the other.
  game.engine.stage.events.on("frame-end", () => {
    if (game.top === "Party" && !game.shows("加入对局") && !game.shows("Loading")) bare++;
  });
  await game.open("Party", { rid: room.rid });
  await game.until("加入对局");
  expect(bare, "frames that show neither").toBeLessThan(10);
});

test("a turn: choosing cards, playing them, and being left with nothing but a challenge", async () => {
  const game = await play();
  const { state, move } = await begin(game, { hands });
  await nextTurn(game);
  // Nothing has been played yet, so there is nothing to challenge.
  expect(game.texts("btnLayer")).toEqual(["出牌"]);
  await game.tap("出牌");
  // The cards at 4, 0 and 2 are taken, and the fourth, at 1, is refused.
  await select(game, 4, 0, 2, 1);
  expect(game.toasts.slice(-2)).toEqual(["请至少选择一张卡牌", "最多可选择3张牌"]);
  // The first tap gives card 0 back and the second takes card 1. That leaves 4, 2, 1 in the order
  // of choosing, which are the types 3, 2, 4 expected below.
  await select(game, 0, 1);
  // The first answer about the hand after the play gets lost.
  game.faults.plan("tmproom.LCSyncSelfCardRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  await game.tap("出牌");
  await game.until(/打出了3张毛线球/);
  expect(state.lastPlay!.cards.map(({ cardType }) => cardType)).toEqual([3, 2, 4]);
  // The hand must be right although the first answer about it was refused, so the page has to ask
  // again or do without.
  expect([shownHand(game), game.shows("slot3/card"), game.shows("slot1/card")]).toEqual([
    state.seats[0]!.hand,
    true,
    false,
  ]);
  expect(heard(game, /roduro_skin\/1001\/play_card3_1/)).toBe(true);
  // It is another player's turn, so a tap on a card selects nothing.
  await select(game, 0);
  expect([game.shows("iconSelect"), game.texts("btnLayer")]).toEqual([false, []]);

  // Each of the three others has one card and plays it, so the turn comes back to a user who alone
  // still holds cards.
  for (const seat of state.seats.slice(1)) seat.hand.length = 1;
  for (let others = 0; others < 3; others++) {
    move(1);
    await game.advance(2000);
  }
  await game.tap("出牌");
  expect(game.toasts.at(-1)).toBe("其他人都没牌了，现在只能质疑噢");
  // One request in all: the second tap on the button was turned down on the page and never reached
  // the server.
  expect([game.asked("tmproom.LCPlayCardRsp"), game.texts("btnLayer")]).toEqual([1, ["质疑", "出牌"]]);
});

test("a wrong challenge costs a wire, the last wire the game, and the ranking leads back to the lobby", async () => {
  const game = await play();
  const { state, move, cardRoom } = await begin(game, { hands, first: 1 });
  const { coin } = game.me;
  await nextTurn(game);
  // Seat 1 holds 1, 4, 2, 2, 2. Its first two cards are the subject and the wild card, so the play
  // is honest and a challenge must fail.
  move(2);
  // The turn would go to seat 2; it is handed to the user so that the user is the one to
  // challenge.
  state.current = game.uid;
  await game.tap("质疑");
  await game.until(/质疑失败$/);
  await game.until("你质疑失败了");

  // The bomb is back after a lost connection, and a refused cut can be tried again.
  game.cut();
  await game.advance(500);
  await game.mend();
  game.faults.plan("tmproom.LCTriggerZadoRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 1 });
  await game.tap("touchs/green");
  // The first tap meets the planned refusal, the second one cuts. The refusal is not shown as a
  // toast, as the check below demands.
  await game.tap("touchs/green");
  await game.until("炸弹没爆炸，游戏继续");
  expect(shownTable(game)[0]).toMatchObject({ hearts: "2/3", isOut: false });
  expect(game.toasts).not.toContain("稍后再试");

  await nextTurn(game);
  // Gives a card that is neither the subject nor wild: 1 becomes 2, 2 becomes 3, 3 becomes 1. The
  // single card played next is thus a lie.
  state.seats[0]!.hand[0]!.cardType = (state.subject % 3) + 1;
  move(1);
  move("challenge");
  await game.until("你被拆穿了");
  // The green wire was cut in the round before and must not come back; the red one is still there.
  expect([game.shows("touchs/green"), game.shows("touchs/red")]).toEqual([false, true]);
  await game.tap("touchs/red");
  // Another view is on its way in when the user's result comes.
  await game.until(() => shownTable(game)[0]!.isOut, { within: 10_000 });
  // The slow answer keeps the music view loading while the user's own result arrives. The result
  // has to be on top once that view is closed.
  game.faults.plan("tmproom.GetFavoriteSongRsp", { delay: 2500, times: 1 });
  game.services.uiManager.open("PartyMusic");
  await game.until("确定", { within: 10_000 });
  game.services.uiManager.close("PartyMusic");
  await game.settle();
  expect([game.top, game.texts("row"), game.me.coin]).toEqual([
    "RodUroSelfSettlementPopup",
    ["4", game.me.nickname, "-100"],
    coin - 100,
  ]);
  expect([game.shows("玩家已被淘汰"), shownTable(game)[0]!.isOut]).toEqual([true, true]);

  await game.until(() => !cardRoom.table, { within: 1_800_000 });
  await game.advance(1000);
  // The coins add up to nothing: what the winner gets is what the three others pay.
  expect([game.top, game.findAll("lab_coin").flatMap((label) => game.texts(label))]).toEqual([
    "RodUroGameOverPopup",
    ["200", "-33", "-67", "-100"],
  ]);
  // With a request from every player already waiting, adding one of them makes a friendship at
  // once.
  game.world.part(Friends).of(game.uid).applicants = new Set(cardRoom.players);
  await game.tap("btn_add");
  expect(game.toasts.at(-1)).toBe("你们已经是好友了");
  await game.tap("确定");
  await game.until("开始游戏");
  // The 100 coins were taken when the user went out, and the end of the game takes no more.
  expect([game.top, game.shows("panelRoot"), game.me.coin]).toEqual(["Party", false, coin - 100]);
});

test.each(absences)("a return from %s comes straight to the user's own turn", async (_, leave) => {
  const game = await play();
  // Seat 2 begins and its first card is the subject, so its play is honest. Seat 3 challenges
  // wrongly and cuts wire 1, which puts it out, and the turn comes to the user.
  const { state, move } = await begin(game, { hands: [[], [], [1]], first: 2 });
  await nextTurn(game);
  // Going away hands back the function that brings the user back, so all moves in between happen
  // unseen.
  const comeBack = await leave(game);
  move(1);
  move("challenge");
  move({ cut: 1 });
  await game.until(() => state.phase === "turn");
  await comeBack();
  // Half a second leaves no room for replaying the missed moves one after another.
  await game.until("btnPlayCard", { within: 500 });
  expect(shownHand(game)).toHaveLength(5);
  expect(shownTable(game).map(({ isOut, isAwaited }) => [isOut, isAwaited])).toEqual([
    [false, true],
    [false, false],
    [false, false],
    [true, false],
  ]);
});

test("a turn does not wait for its player's name, and tells it when it comes", async () => {
  const game = await play();
  game.allowError(/multi_get_user_info/);
  // No number of times is given, so the names are refused until the faults are cleared.
  game.faults.plan("/user/multi_get_user_info", { refuse: { code: 500, msg: "繁忙" } });
  const { state } = await begin(game, { hands, first: 1 });
  await game.until("的回合", { within: 30_000 });
  game.faults.clear();
  const { nickname } = game.world.players.get(state.seats[1]!.uid);
  // The running turn must be told anew with the name, not just the next one.
  await game.until(`${nickname}的回合`, { within: 6000 });
  expect(game.texts("gamerLayer")).toContain(nickname);
});

test("who leaves the microphone is played for, and takes the game back by sitting down", async () => {
  const game = await play();
  const { room, cardRoom } = stageRodUro(game.world, BOTS[0]!, [game.uid]);
  await game.open("Party", { rid: room.rid });
  await game.tap("开始游戏");
  await game.until("出牌", { within: 120_000 });
  // Stands the user up on the server, so the page learns of it as it would from outside.
  room.stand(game.uid);
  await game.advance(100);
  await game.tap("出牌");
  expect(game.toasts.at(-1)).toBe("请先上麦回到游戏");
  await game.until("离线", { in: "link1", within: 20_000 });
  // Any free seat will do to come back, not just the one that was left.
  await game.tap("seat7/empty");
  await game.until(() => !game.shows("离线"), { within: 60_000 });
  // The user has been in the game all the time, even while played for.
  expect(cardRoom.table!.has(game.uid)).toBe(true);
});

test("the game has its own switches, and its subject card opens its own page of the rules", async () => {
  const game = await play();
  await inLobby(game);
  await game.tap("btn_audio");
  await game.tap("btn_bgm");
  expect(["LIE_CAT_AUDIO_KEY", "LIE_CAT_MUSIC_KEY"].map((key) => game.engine.storage.get(key))).toEqual([
    "0",
    "0",
  ]);
  // Emptied after the switches were tapped, so sounds from before don't count against the silence
  // expected below.
  game.device.sounds.length = 0;
  await game.tap("开始游戏");
  await nextTurn(game);
  expect(game.device.sounds).toEqual([]);
  await game.tap("本轮主题牌");
  const { pageView, sprCard } = game.component<RodUroGuidePopup>("RodUroGuidePopup");
  const { subject } = game.world.part(Rooms).of(game.uid)!.part(CardRoom).table!.state;
  // The rules open on the page with index 1 and show the card of this round's subject, read from
  // the server.
  expect([pageView.page, sprCard.frame?.address]).toEqual([1, `RodUro|Texture/Card/card_${subject}`]);
  expect(game.engine.storage.get("lie_cat_mode_guide_popup")).toBe("true");
});

test("a watcher comes into a running game although a cat's bundle and the first fetches fail", async () => {
  const game = await play();
  const { AssetsHandler } = await import("client/Scripts/AssetsManager/AssetsHandler");
  // Bound before the spy takes its place, or the call below would end in the spy itself.
  const load = AssetsHandler.loadAssets.bind(AssetsHandler);
  vi.spyOn(AssetsHandler, "loadAssets").mockImplementation((bundle, ...rest) =>
    bundle === "RodUroSkin_1003" ? Promise.reject(new Error("加载分包失败")) : load(bundle, ...rest),
  );
  game.faults.plan("tmproom.LCSyncGameInfoRsp", { refuse: { code: 500, msg: "稍后再试" }, times: 2 });
  const { room, cardRoom } = stageRodUro(game.world, BOTS[0]!, []);
  startRigged(cardRoom);
  await game.open("Party", { rid: room.rid });
  await game.until("tray", { within: 6000 });
  const skins = game
    .findAll("skin_spine")
    .map((cat) => cat.get(game.engine.Skeleton)!.data!.address.slice(-4));
  // The third cat wears 1001 because its own bundle, 1003, fails to load; the others keep theirs.
  expect(skins).toEqual(["1001", "1002", "1001", "1004"]);
  await nextTurn(game);
  puppetsOf(cardRoom).move(2);
  await game.advance(500);
  // Two of five cards have been played, so a watcher sees three backs, all of type 0, and no
  // buttons.
  expect([shownHand(game).map(({ cardType }) => cardType), game.texts("btnLayer")]).toEqual([[0, 0, 0], []]);
});
