/*
 * Registers the find-mate room type and turns its requests into moves of the game. Handlers look
 * the part up as `FindMate`, though rooms are given the subclass in which bots play along. Apart
 * from the plain sync and the guest's choice, they go through `played`, which answers with the
 * round as it stands after the move.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import type { Handlers } from "server/feature";
import { defineRoomType } from "server/features/party/parts";
import type { Room } from "server/features/party/room";
import { ownRoomOf, roomOf } from "server/features/party/rooms";
import { FindMate, SEATS } from "./findMate";
import { FindMateWithBots } from "./withBots";

defineRoomType(tmproom.RoomType.FindMate, {
  seats: SEATS.count,
  firstTalkSeat: SEATS.firstAudience,
  part: FindMateWithBots,
});

const findMate: Handlers = {
  "tmproom.FmSyncRsp": (ask) => ({ gameInfo: roomOf(ask).part(FindMate).info }),
  "tmproom.FmNextStepRsp": (ask) => played(ownRoomOf(ask), (game) => game.nextStep()),
  "tmproom.FmFillConditionRsp": (ask) =>
    played(roomOf(ask), (game) => game.fillCondition(ask.uid, ask.message.condition)),
  "tmproom.FmWatcherSelectRsp": (ask) => played(roomOf(ask), (game) => game.join(ask.uid)),
  "tmproom.FmBidRsp": (ask) => played(roomOf(ask), (game) => game.bid(ask.uid, ask.message.totalGiftNum)),
  "tmproom.FmGuestSelectRsp": (ask) => {
    // Declining becomes `null`, whatever `selectUid` holds, and that ends the round without a
    // match.
    const [game, { isSelect, selectUid }] = [roomOf(ask).part(FindMate), ask.message];
    game.select(ask.uid, isSelect ? selectUid : null);
  },
};

export const requests = { tmproom: findMate };

function played(room: Room, move: (game: FindMate) => void) {
  const game = room.part(FindMate);
  move(game);
  // Read after the move, since a move may change `info` or replace it.
  return { gameInfo: game.info };
}
