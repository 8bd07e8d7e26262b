/*
 * Checks that a party game which starts gets the screen, and that nothing covers it while it runs.
 * `rooms` stages a room with the player ready in it, `places` puts him somewhere else, and the
 * first test combines the two and waits for the `Party` page. The later tests follow a player who
 * turns away, loses the connection or has windows waiting, and look at what returns after the
 * game. To end a game soon, several of them leave each seat only its live wire and then let time
 * pass.
 */
import { expect, test } from "vitest";
import { showHistory } from "client/home/MainAb/Scripts/History/testing";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import type { ChallengeStatus } from "client/Scripts/Service/routes/challenge";
import { goods } from "server/economy";
import { Board } from "server/features/diziVive/board";
import { stageLobby } from "server/features/diziVive/testing";
import { Teams } from "server/features/match/teams";
import type { Room } from "server/features/party/room";
import { Rooms } from "server/features/party/rooms";
import { stageRodUro } from "server/features/rodUro/testing";
import { play, type TestGame } from "testing";

/**
 * OWNER holds the rooms and starts the games. FRIEND only sends the invitation in `visitors`.
 */
const [FRIEND, OWNER] = [10_000_002, 10_000_003];

/** A friend's room, in whose lobby the player is ready. */
const rooms: Record<string, (game: TestGame) => Room> = {
  RodUro: ({ world, uid }) => stageRodUro(world, OWNER, [OWNER, uid]).room,
  // `stageLobby` is given the owner alone, so the player enters, joins and gets ready here.
  // `stageRodUro` takes both uids at once.
  DiziVive({ world, uid }) {
    const room = stageLobby(world, OWNER, { bots: 0 });
    world.part(Rooms).enter(uid, room);
    const board = room.part(Board);
    board.join(uid, 0);
    board.ready(uid, true);
    return room;
  },
};

/** Where the player is when the friend starts the game. Some give the way back from there. */
const places: Record<string, (game: TestGame) => Promise<(() => unknown) | void>> = {
  "the home page": async () => {},
  "another page": async (game) => void (await game.open("Vip")),
  // The test has already closed the room's page, but the player is still in the room, so the store
  // knows its `rid`.
  async "a page above the room's"(game) {
    await game.open("Party", { rid: game.services.partyStore.rid });
    await game.open("Vip");
  },
  async "a list above the room's page"(game) {
    await game.open("Party", { rid: game.services.partyStore.rid });
    await game.open("PartyMemberList");
  },
  // The answer takes 2000 ms and the opening is not awaited, so the game starts while the page
  // loads. The page is ready within the 3000 ms that the test lets pass.
  async "a page that is only loading"({ faults, services }) {
    faults.plan("/prop/get_package", { delay: 2000, times: 1 });
    void services.uiManager.open("Backpack");
  },
  // He is in a team and in the room at the same time, and the started game must win over the
  // lobby.
  async "a team's lobby"(game) {
    const { tid } = game.world.part(Teams).create(OWNER, GamePlayType.Diru, MatchType.Team, 2);
    game.world.part(Teams).join(tid, game.uid);
    await game.until(() => game.top === "Match");
  },
  async "a replay"(game) {
    await showHistory(game);
    await game.tap("闪电狐", { in: "sheet", nth: 0 });
    await game.tap("查看回放");
  },
  // Without settling, the tap returns while he is still under way, and the start falls into the
  // change of scene.
  async "the way to a friend's table"(game) {
    await game.tap("menu/FriendStatus");
    await game.tap("跟随", { in: game.find("闪电狐个人赛").parent!, settle: false });
  },
  // The start and the 3 seconds after it pass without a connection. The returned function restores
  // it, so he learns of the game only afterwards.
  async "a tunnel"(game) {
    game.cut();
    return () => game.mend();
  },
  async "another app"(game) {
    game.allowError(/resume bgm failed/);
    game.hide();
    return () => game.show();
  },
  "a restart": async (game) => void (await game.reload({ upTo: "first" })),
  // The room's state is refused twice, so the client has to go on asking until the third answer
  // succeeds.
  async "a busy hour"({ faults }) {
    faults.plan("tmproom.SyncRoomRsp", { refuse: { code: 500, msg: "服务器繁忙" }, times: 2 });
  },
};

/**
 * Two kinds of room times twelve places make 24 cases.
 */
const cases = Object.keys(rooms).flatMap((kind) => Object.keys(places).map((place) => [kind, place]));

test.each(cases)("a game of %s that a friend starts brings the player there from %s", async (kind, place) => {
  const game = await play();
  const room = rooms[kind!]!(game);
  await game.open("Party", { rid: room.rid });
  // Going back closes the page but does not leave the room. Each place starts from this state.
  await game.tap("Header/icon_back");
  const comeBack = await places[place!]!(game);
  room.game.start(OWNER);
  await game.advance(3000);
  await comeBack?.();
  await game.until(() => game.top === "Party", { within: 15_000 });
  // The page alone would not prove enough: the scene, the client's room and the server's view of
  // the player must agree with it.
  expect([game.scene, game.services.partyStore.rid, room.isPlaying(game.uid)]).toEqual([
    "Home",
    room.rid,
    true,
  ]);
});

test("the opening of a game is seen whole, though the room's state comes after it", async () => {
  // The delay separates the start of the game from the room's state that follows it. That late
  // state must not replace the opening popup.
  const game = await play({ latency: 200 });
  const room = rooms["DiziVive"]!(game);
  await game.open("Party", { rid: room.rid });
  await game.open("PartyMemberList");
  room.game.start(OWNER);
  await game.until(() => game.top === "VEzevGameStartPopup");
  // Long enough for the state to arrive, so the popup is checked after the moment at which it
  // could be lost.
  await game.advance(2000);
  expect([game.top, game.shows("PartyMemberList")]).toEqual(["VEzevGameStartPopup", false]);
});

test("a player who turns away from his running game is left alone, until the next one", async () => {
  const game = await play();
  await game.other(OWNER);
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  await game.open("Party", { rid: room.rid });
  cardRoom.start(OWNER);
  await game.until("tray", { within: 10_000 });
  await game.tap("Header/icon_back");
  await game.open("Vip");
  await game.tap("Vip/back");
  // Leaves time for the client to pull him back, which it must not do for a game he has turned
  // away from himself.
  await game.advance(5000);
  expect([game.top, room.isPlaying(game.uid)]).toEqual(["TabRoot", true]);
  // Brings the node to a height of 100 wherever it is now: from 700 the drag is -600.
  const leave = () => game.drag("DragNode", { by: { y: 100 - game.find("DragNode").worldPosition.y } });
  await leave();
  await game.tap("PartyUnsitConfirm/cancel");
  expect([game.top, room.isPlaying(game.uid)]).toEqual(["TabRoot", true]);
  // This time the question stays unanswered, so that the end of the game has to remove it.
  await leave();
  await game.until(() => !room.isGaming, { within: 1_800_000 });
  await game.settle();
  expect(game.top, "the question goes with the game").toBe("TabRoot");
  for (const uid of [OWNER, game.uid]) cardRoom.ready(uid, true);
  cardRoom.start(OWNER);
  await game.until(() => game.top === "Party", { within: 5000 });
});

test("who turned away is brought to the next game also when the end of the first is lost", async () => {
  const game = await play({ latency: 800 });
  await game.other(OWNER);
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  const turnAway = async () => {
    await game.until("tray", { within: 10_000 });
    await game.tap("Header/icon_back");
  };
  await game.open("Party", { rid: room.rid });
  cardRoom.start(OWNER);
  await turnAway();
  // After a two-second cut the same game is still running, so reconnecting must not be taken for a
  // new start.
  game.cut();
  await game.advance(2000);
  await game.mend();
  await game.advance(5000);
  expect(game.top, "a short cut brings nobody back").toBe("TabRoot");
  const first = cardRoom.table!;
  // With nothing but live wires left, the game ends within the wait below.
  for (const seat of first.state.seats) seat.wireIds = [seat.liveWire];
  // The end of the first game and the start of the second both happen during this cut. The client
  // has to notice from the state it gets afterwards that another game is running.
  game.cut();
  await game.until(() => !room.isGaming, { within: 900_000 });
  for (const uid of [OWNER, game.uid]) cardRoom.ready(uid, true);
  cardRoom.start(OWNER);
  await game.mend();
  await game.until(() => game.top === "Party", { within: 10_000 });
  // A different table proves that he was brought to the second game and not back to the first.
  expect([cardRoom.table === first, room.isPlaying(game.uid)]).toEqual([false, true]);
});

test("rewards that are shown one by one go on after the game", async () => {
  const game = await play();
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  await game.open("Party", { rid: room.rid });
  const { showReceived } = await import("client/Scripts/Utils/showReceived");
  // Not awaited, so all three rewards are queued at once and appear one after another.
  for (const count of [11, 22, 33]) void showReceived([goods.coins(count)]);
  await game.until(() => game.top === "ActRewardPreviewer");
  await game.tap("开心收下");
  // The second reward is open when the game starts, and the third is still waiting.
  await game.until("x22");
  cardRoom.start(OWNER);
  await game.advance(12_000);
  expect(game.top).toBe("Party");
  for (const seat of cardRoom.table!.state.seats) seat.wireIds = [seat.liveWire];
  await game.until(() => !room.isGaming, { within: 900_000 });
  // The waiting reward comes first, and the one that the game interrupted returns after it.
  for (const reward of ["x33", "x22"]) {
    await game.until(reward);
    await game.settle();
    await game.tap("开心收下");
  }
  expect(game.top).toBe("RodUroGameOverPopup");
});

/** What comes by itself, and whether it is shown after the game. */
const visitors: Record<string, { come(game: TestGame): unknown; view: string; isKept: boolean }> = {
  "a friend's invitation": {
    // The friend's client asks the server, so the invitation reaches the player by the usual way.
    // It is not expected to outlast the game.
    async come(game) {
      const friend = await game.other(FRIEND);
      const { tid } = game.world.part(Teams).create(FRIEND, GamePlayType.Diru, MatchType.Team, 2);
      await friend.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
    },
    view: "InviteJoinAlert",
    isKept: false,
  },
  "a contest's result": {
    async come() {
      const { showResult } = await import("client/home/Secondary/Scripts/Challenge/contestState");
      void showResult({
        round: 2,
        user_total_reward: 0,
        is_time_out: false,
        is_defeat: true,
      } as ChallengeStatus);
    },
    view: "ChallengeFailed",
    isKept: true,
  },
  "the result of another game": {
    // `tellResult` waits while a party game is played, so a result that arrives during one is held
    // until its end.
    async come() {
      const { tellResult } = await import("./missedResults");
      void tellResult({ game_name: "闪电狐", rank: 2, coin: 5 });
    },
    view: "Confirm",
    isKept: true,
  },
  "a reward": {
    come: ({ services }) => void services.uiManager.openWhenFree("RewardAlert", { count: 50 }),
    view: "RewardAlert",
    isKept: true,
  },
};

test.each(Object.entries(visitors))("%s covers no running game", async (_, { come, view, isKept }) => {
  const game = await play();
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  await game.open("Party", { rid: room.rid });
  await come(game);
  await game.until(view);
  cardRoom.start(OWNER);
  await game.advance(3000);
  // Taken now, because the window was open before the start and the game must have displaced it.
  const begun = game.top;
  // What has waited may come over another page.
  await game.open("Vip");
  await game.closePopups();
  await game.tap("Vip/back");
  // The same visitor comes a second time, now in the middle of the game, and must not show itself
  // either.
  await come(game);
  await game.advance(3000);
  expect([begun, game.top]).toEqual(["Party", "Party"]);
  for (const seat of cardRoom.table!.state.seats) seat.wireIds = [seat.liveWire];
  await game.until(() => !room.isGaming, { within: 900_000 });
  await game.advance(5000);
  // Only now may the window appear, and for the invitation, where `isKept` is false, it must be
  // gone for good.
  expect(game.shows(view)).toBe(isKept);
});

test("who is out of his party game and has left its page can be invited to the next one", async () => {
  const game = await play();
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  await game.open("Party", { rid: room.rid });
  cardRoom.start(OWNER);
  await game.until("tray", { within: 10_000 });
  const seat = cardRoom.table!.state.seats.find(({ uid }) => uid === game.uid)!;
  // Only the player's own seat is changed, so he drops out while the others play on.
  seat.wireIds = [seat.liveWire];
  await game.until(() => !room.isPlaying(game.uid), { within: 300_000 });
  await game.closePopups();
  await game.tap("Header/icon_back");
  // The store still says `isPlaying` although he is out. An invitation must reach him all the
  // same, so that flag alone cannot decide it.
  expect([room.isGaming, game.services.partyStore.isPlaying, game.top]).toEqual([true, true, "TabRoot"]);
  await visitors["a friend's invitation"]!.come(game);
  await game.tap("同意");
  expect(game.top).toBe("Match");
});

test("a practice game does not take the player out of his party game", async () => {
  const game = await play();
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  await game.open("Party", { rid: room.rid });
  cardRoom.start(OWNER);
  await game.until("tray", { within: 10_000 });
  await game.tap("Header/icon_back");
  const { startTutorial } = await import("client/Scripts/Loading/tutorial");
  // The call ends without a change of scene, and the toast tells him that he still has an
  // unfinished game.
  await game.finish(startTutorial("Example2"));
  expect([game.scene, game.toasts.at(-1)]).toEqual(["Home", "你还有一局游戏没有结束"]);
});

test("a page that closes below a running game does not take its page away", async () => {
  const game = await play();
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  await game.open("Vip");
  await game.open("Party", { rid: room.rid });
  cardRoom.start(OWNER);
  await game.advance(3000);
  // Called without the list of places that `closePlace` passes, and `Vip` lies below the game's
  // page. `Party` has to be on top within 3 seconds.
  game.services.uiManager.closeFrom("Vip");
  await game.until(() => game.top === "Party", { within: 3000 });
});
