/*
 * Checks how players get into a game together and how they learn its result when something comes
 * between: a lost line, a restart, an owner who changes, closes or leaves the room. The server
 * runs in the same process, so the tests stage rooms and alter seats directly, then watch what the
 * player's screen says. beginGame seats the player in a friend's room, and endGame builds on it
 * and hurries the game to its end. Several tests wait a few seconds more after the result, to
 * prove that it is not told twice.
 */
import { expect, test } from "vitest";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Rooms } from "server/features/party/rooms";
import { CardRoom } from "server/features/rodUro/cardRoom";
import { stageRodUro } from "server/features/rodUro/testing";
import { play, type TestGame } from "testing";
import { begin, inLobby, nextTurn } from "./testing";

const OWNER = 10_000_003;
const { RodUro, DiziVive } = tmproom.RoomType;

test("who searches in an own room is brought into that of another leader, and sees it", async () => {
  const game = await play();
  const [leader, spectator] = [await game.other(10_000_002), await game.other(10_000_003)];
  await inLobby(game, 1);
  const { room } = stageRodUro(game.world, leader.uid, [leader.uid], 1);
  // The spectator is in the leader's room without having been given a seat, so the room that the
  // player is brought into also holds somebody who only watches.
  game.world.part(Rooms).enter(spectator.uid, room);
  await game.tap("匹配开局");
  leader.rid = room.rid;
  await leader.ask("tmproom.StartMatchReq", { roomType: RodUro });
  // The player and the leader search from two different rooms; it is the leader's room that must
  // begin the game, and the player's page must follow there.
  await game.until(() => room.isGaming);
  await game.settle();
  expect([game.top, game.services.partyStore.rid]).toEqual(["Party", room.rid]);
  expect(game.toasts).toEqual([]);
});

async function search(game: TestGame): Promise<void> {
  await game.open("VEzevMatch", { roomType: RodUro });
  await game.tap("匹配开局");
}

test("a search that is given up on a cut line ends, although its game has been found meanwhile", async () => {
  const game = await play();
  await search(game);
  await game.advance(3500);
  game.cut();
  // The player gives up while the line is down, so the server can't hear of it before the line is
  // mended and may find a game in between.
  await game.tap("VEzevMatch/back");
  await game.advance(2000);
  await game.mend();
  await game.advance(20_000);
  // Both sides are asked: the page is back at the root, and the server has the player in no room.
  expect([game.top, game.world.whereabouts(game.uid).party_info.rid]).toEqual(["TabRoot", 0]);
});

test.each([
  [20, true],
  [200, false],
])(
  "who is cut off for %i s right after 匹配开局 pays for no game that he has not seen",
  async (seconds, plays) => {
    const game = await play();
    const { coin } = game.me;
    await search(game);
    game.cut();
    await game.advance(seconds * 1000);
    await game.mend();
    await game.advance(6000);
    // The server's view is needed here, because the page is "Party" in both cases. After 20 s the
    // player is still in the game; after 200 s he is out and reads the notice. The coins are the
    // same either way.
    const isPlaying = game.world.part(Rooms).of(game.uid)!.isPlaying(game.uid);
    expect([game.top, isPlaying, game.shows(/掉线太久，已退出对局/), game.me.coin]).toEqual([
      "Party",
      plays,
      !plays,
      coin,
    ]);
  },
);

test("the result outlasts a restart right after the game's end, and is told once", async () => {
  const game = await play();
  const { state, cardRoom } = await begin(game);
  await nextTurn(game);
  // With the live wire as the one wire left, the first cut of any seat ends its game. isAuto lets
  // the seats play without the test making their moves.
  for (const seat of state.seats) Object.assign(seat, { wireIds: [seat.liveWire], isAuto: true });
  await game.until(() => !cardRoom.table, { within: 900_000 });
  // The app is restarted after the table has gone, so the popup can't come from anything the old
  // page still held in memory.
  await game.reload({ upTo: "greeted" });
  await game.until(() => game.top === "RodUroGameOverPopup");
  await game.tap("确定");
  // Time for a second popup to show up, which would then be on top instead of "Party".
  await game.advance(5000);
  expect([game.top, game.shows("PendingLayer")]).toEqual(["Party", true]);
});

/** The player plays in a friend's room. */
async function beginGame(game: TestGame) {
  const owner = await game.other(OWNER);
  const { room, cardRoom } = stageRodUro(game.world, OWNER, [OWNER, game.uid]);
  // Set before the tests send requests in the owner's name.
  owner.rid = room.rid;
  await game.open("Party", { rid: room.rid });
  cardRoom.start(OWNER);
  await game.until("tray", { within: 10_000 });
  return { owner, room, cardRoom };
}

/** The game in a friend's room is over, and the player has not read the result yet. */
async function endGame(game: TestGame, place: string, meanwhile = () => {}) {
  const { owner, room, cardRoom } = await beginGame(game);
  // The player leaves the page but not the room, so the game goes on with him.
  if (place === "the home page") await game.tap("Header/icon_back");
  for (const seat of cardRoom.table!.state.seats) seat.wireIds = [seat.liveWire];
  // Runs after the seats are rigged and before the end is awaited: whatever it does, such as
  // cutting the line, happens while the game is still on.
  meanwhile();
  await game.until(() => !room.isGaming, { within: 900_000 });
  return { owner, room };
}

test("the result is told although the owner has chosen another game before the page opens", async () => {
  const game = await play();
  const { owner, room } = await endGame(game, "the home page");
  const change = (roomType: number) =>
    owner.ask("tmproom.ChangeRoomInfoReq", { roomName: "换个玩法", roomType });
  // The room is of another type by the time its page opens, so the result has to be told in a room
  // that no longer belongs to this game.
  await change(DiziVive);
  await game.open("Party", { rid: room.rid });
  await game.until(game.me.nickname, { in: "RodUroGameOverPopup" });
  await game.tap("确定");
  // Going back to the first game must not bring the same result up again.
  await change(RodUro);
  await game.advance(3000);
  expect(game.top).toBe("Party");
});

test.each([
  ["throws him out", "the home page"],
  ["throws him out", "the table"],
  ["closes the room", "the home page"],
  ["closes the room", "the table"],
])("the result is told although the owner %s before the player at %s has seen it", async (how, place) => {
  const game = await play();
  const { owner } = await endGame(game, place);
  if (how === "closes the room") await owner.ask("tmproom.ExitRoomReq", {});
  else await owner.ask("tmproom.KickUserReq", { uidList: [game.uid] });
  // The notice about the lost room and the result may come in either order. The notice is closed
  // first if it is there, and the result must still be readable afterwards.
  await game.until(() => game.shows("RodUroGameOverPopup") || game.shows("我知道了"));
  if (game.shows("我知道了")) await game.tap("我知道了");
  await game.until(game.me.nickname, { in: "RodUroGameOverPopup" });
  await game.tap("确定");
  await game.advance(5000);
  expect([game.top, game.services.partyStore.rid]).toEqual(["TabRoot", 0]);
});

test("the result is told although the next game has begun without the player", async () => {
  const game = await play();
  const { owner, room } = await endGame(game, "the home page");
  // The player loses his seat but stays in the room. A bot takes the free place, so the next game
  // can begin without him.
  await owner.ask("tmproom.ForceUnSitReq", { seatNum: room.seatOf(game.uid)!.seatNum });
  const cardRoom = room.part(CardRoom);
  cardRoom.join(room.bringBot());
  cardRoom.start(OWNER);
  // With another game on the table the result comes as a line of text with rank and coins, not as
  // the popup.
  await game.until(/^剪线谜局已经结束，你是第\d名，金币/);
});

test.each(["throws him out", "closes the room"])(
  "who was offline at the end of a game reads how it ended, although the owner %s before he is back",
  async (how) => {
    const game = await play();
    // The line is cut while the game is still running and is mended after the owner has acted, so
    // the player misses both the end and the loss of the room.
    const { owner, room } = await endGame(game, "the table", () => game.cut());
    if (how === "closes the room") await owner.ask("tmproom.ExitRoomReq", {});
    else await owner.ask("tmproom.KickUserReq", { uidList: [game.uid] });
    await game.mend();
    await game.until(/剪线谜局已经结束，你是第\d名，金币/);
    await game.tap("我知道了");
    // A restart would tell the result again if reading it had not been recorded.
    await game.reload();
    await game.advance(5000);
    expect([game.shows(/已经结束/), room.members.has(game.uid)]).toEqual([false, false]);
  },
);

test("who leaves in the middle of a game reads at its end what that has cost him", async () => {
  const game = await play();
  const { cardRoom } = await beginGame(game);
  const { coin } = game.me;
  await game.tap("Header/icon_back");
  // Moves the node to a height of 100 wherever it starts: from 640 it would be dragged by -540.
  await game.drag("DragNode", { by: { y: 100 - game.find("DragNode").worldPosition.y } });
  await game.tap("PartyUnsitConfirm/confirm");
  // Rigged after the player has left, so the others finish soon and the cost of leaving can be
  // told.
  for (const seat of cardRoom.table!.state.seats) seat.wireIds = [seat.liveWire];
  await game.until(/^剪线谜局已经结束，你是第\d名，金币-100$/, { within: 900_000 });
  expect(game.me.coin).toBe(coin - 100);
});

test("an owner who leaves in the middle of a game ends it for nobody, and pays his stake", async () => {
  const game = await play();
  const { owner, room } = await beginGame(game);
  // A tap from the lobby could still be on its way.
  await game.advance(4000);
  const { coin } = game.world.players.get(OWNER);
  await owner.ask("tmproom.ExitRoomReq", {});
  // The owner is gone, yet the game goes on for the player who stayed.
  expect(room.isPlaying(game.uid)).toBe(true);
  await game.until(game.me.nickname, { in: "RodUroGameOverPopup", within: 900_000 });
  expect(game.world.players.get(OWNER).coin).toBeLessThan(coin);
  // The room is dissolved for the player after he has had his ranking.
  await game.until("房间已解散");
});

test("a captain sees the game that he has started although the answer and the first pushes are lost", async () => {
  const game = await play();
  // The lost answers end in HTTP errors, which this test expects.
  game.allowError(/^http\.error/);
  const { room } = await inLobby(game);
  // The requests still arrive, so the server starts the game while the player hears nothing of it
  // until the loss ends.
  game.device.network.lose("answers");
  await game.tap("开始游戏");
  await game.advance(10_000);
  game.device.network.lose(null);
  await game.until("tray", { within: 30_000 });
  expect([room.isPlaying(game.uid), game.services.partyStore.isPlaying]).toEqual([true, true]);
  expect(game.shows("PendingLayer")).toBe(false);
});
