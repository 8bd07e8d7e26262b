/*
 * Connects the room type and its requests to the card game. Importing the module registers the
 * room type as a side effect. Each handler looks up the asker's card room, and the three kinds of
 * move all go through act, in the shapes that the rules tell apart.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import type { Handlers } from "server/feature";
import { defineRoomType } from "server/features/party/parts";
import { roomOf } from "server/features/party/rooms";
import { CardRoom } from "./cardRoom";
import { CardRoomWithBots } from "./regulars";

defineRoomType(tmproom.RoomType.RodUro, { seats: 8, part: CardRoomWithBots });

/**
 * Looks the part up by the base class, although CardRoomWithBots is what the room type registers.
 */
const gameOf = (ask: Parameters<typeof roomOf>[0]) => roomOf(ask).part(CardRoom);

const cards: Handlers = {
  "tmproom.LCSyncGameInfoRsp": (ask) => {
    const game = gameOf(ask);
    game.repeatNews(ask.uid, ask.connection);
    return { gameInfo: game.gameInfo };
  },
  "tmproom.LCSyncSelfCardRsp": (ask) => ({ cards: gameOf(ask).handOf(ask.uid) }),
  "tmproom.LCPlayCardRsp": (ask) => gameOf(ask).act(ask.uid, { play: ask.message.cardIds }),
  "tmproom.LCQueryRsp": (ask) => gameOf(ask).act(ask.uid, "challenge"),
  "tmproom.LCTriggerZadoRsp": (ask) => gameOf(ask).act(ask.uid, { cut: ask.message.wireId }),
};

export const requests = { tmproom: cards };
