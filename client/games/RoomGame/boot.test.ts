/*
 * Runs a game of each kind to its end, once with the user seated and once watching, then has a
 * friend invite the user in the next lobby. The room's updates are muted on the way, so the client
 * has to learn from the result alone that the room's game is over.
 */
import { expect, test } from "vitest";
import { GamePlayType, MatchType } from "client/Scripts/Service/Constant";
import { Board } from "server/features/diziVive/board";
import { stageLobby } from "server/features/diziVive/testing";
import { Teams } from "server/features/match/teams";
import type { Room } from "server/features/party/room";
import type { CardRoom } from "server/features/rodUro/cardRoom";
import { stageRodUro } from "server/features/rodUro/testing";
import type { World } from "server/world";
import { play } from "testing";

const [FRIEND, OWNER] = [10_000_002, 10_000_003];

/** A friend's room with a lobby full of bots, who make way, and how its game is cut short. */
const games: Record<string, (world: World) => { room: Room; lobby: CardRoom | Board; hurry(): void }> = {
  RodUro(world) {
    const { room, cardRoom: lobby } = stageRodUro(world, OWNER, [OWNER]);
    // Works on the table of a game in progress, so it may run only after `lobby.start`.
    const hurry = () => lobby.table!.state.seats.forEach((seat) => (seat.wireIds = [seat.liveWire]));
    return { room, lobby, hurry };
  },
  DiziVive(world) {
    const room = stageLobby(world, OWNER);
    const lobby = room.part(Board);
    return { room, lobby, hurry: () => (lobby.table!.state.maxRound = 1) };
  },
};

test.each(
  Object.keys(games).flatMap((kind) => [
    [kind, "played"],
    [kind, "watched"],
  ]),
)("after a game of %s, who has %s it sees invitations in the lobby of the next one", async (kind, part) => {
  const game = await play();
  const { room, lobby, hurry } = games[kind!]!(game.world);
  // A player joins before the start; a watcher only after the popups are closed, for the next
  // game.
  const join = () => {
    lobby.join(game.uid, 0);
    lobby.ready(game.uid, true);
  };
  await game.open("Party", { rid: room.rid });
  if (part === "played") join();
  lobby.start(OWNER);
  await game.advance(3000);
  hurry();
  // The server tells the room nothing but the result.
  const push = room.push.bind(room) as (...news: unknown[]) => void;
  // `push` was bound beforehand: calling `room.push` in here would reach this replacement again,
  // without end. A muted update answers true and goes nowhere.
  Object.assign(room, {
    push: (...news: unknown[]) => news[0] === "tmproom.PushRoomUpdate" || push(...news),
  });
  const asked = game.asked("tmproom.SyncRoomRsp");
  await game.until(() => !room.isGaming, { within: 900_000 });
  await game.advance(10_000);
  await game.closePopups();
  if (part === "watched") join();
  const friend = await game.other(FRIEND);
  const { tid } = game.world.part(Teams).create(FRIEND, GamePlayType.Diru, MatchType.Team, 2);
  await friend.ask("kmatch.InviteFriendReq", { tid, targetUid: game.uid });
  await game.until("InviteJoinAlert", { within: 2000 });
  // Counted since the muting: 0 would mean that the client never noticed the end, 2 that it
  // fetched the room once too often.
  expect(game.asked("tmproom.SyncRoomRsp") - asked).toBe(1);
});
