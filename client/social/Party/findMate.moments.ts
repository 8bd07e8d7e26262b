/*
 * Brings a find-mate room to the states that are worth a picture. `visit` stages the room and
 * opens its page, and each moment then moves the round on, partly through the server's objects and
 * partly by taps, until the wanted view is up.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import { BOTS } from "server/bots";
import { stageRound } from "server/features/findMate/testing";
import { stageRoom } from "server/features/party/testing";
import type { Game } from "testing";
import { moments } from "testing/moments";

const [HOST = 0] = BOTS;

async function visit(game: Game, owner = HOST) {
  // The player is a visitor unless his own uid is passed as the owner.
  const room = stageRoom(game.world, owner, { roomType: tmproom.RoomType.FindMate, guests: 3, seated: 2 });
  await game.open("Party", { rid: room.rid });
  return room;
}

export default moments({
  async "find-mate host"(game, picture) {
    const room = await visit(game, game.uid);
    await picture("waiting");
    room.toggleMusicWidget(true);
    // One number for each bidder: one of them has joined with 0, and 520 shows a wide count.
    stageRound(room, room.bringBot(), [12, 0, 520]);
    await game.advance(6000);
    await picture("bids");
  },

  async InputMateRequire(game, picture) {
    await visit(game);
    await game.tap("guestSeat/empty");
    await picture("seated");
    await game.tap("待填写要求");
    await picture("writing");
  },

  async FindMateUpPrice(game) {
    const room = await visit(game);
    stageRound(room, room.bringBot(), [3, 8]);
    await game.tap("参与互选");
    await game.tap("加价");
    await game.tap("x 1");
    await game.advance(2500);
  },

  async FindMateSelector(game) {
    // The round has to leave the bidding before the guest's button for choosing is there to tap.
    stageRound(await visit(game), game.uid, [3, 0, 120, 8]).nextStep();
    await game.tap("选择队友");
    await game.tap("mate3");
  },

  async FindMateSuccess(game) {
    const round = stageRound(await visit(game), game.uid, [0]);
    round.nextStep();
    // Lets the client take in the new step before the choice arrives.
    await game.settle();
    round.select(game.uid, round.info.chooseList[0]!.uid);
    await game.advance(900);
  },
});
