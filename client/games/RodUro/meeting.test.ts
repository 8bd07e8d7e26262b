import { expect, test } from "vitest";
import { tmproom } from "client/Scripts/Service/protobuf";
import { Rooms } from "server/features/party/rooms";
import { stageRodUro } from "server/features/rodUro/testing";
import { play } from "testing";
import { inLobby } from "./testing";

test("who searches in an own room is brought into that of another leader, and sees it", async () => {
  const game = await play();
  const [leader, spectator] = [await game.other(10_000_002), await game.other(10_000_003)];
  await inLobby(game, 1);
  const { room } = stageRodUro(game.world, leader.uid, [leader.uid], 1);
  game.world.part(Rooms).enter(spectator.uid, room);
  await game.tap("匹配开局");
  leader.rid = room.rid;
  await leader.ask("tmproom.StartMatchReq", { roomType: tmproom.RoomType.RodUro });
  await game.until(() => room.isGaming);
  await game.settle();
  expect([game.top, game.services.partyStore.rid]).toEqual(["Party", room.rid]);
  expect(game.toasts).toEqual([]);
});
