/*
 * Maps the room's client messages to its board. Game actions become a `Move` and go through `act`,
 * which finds the asker's room and passes on their uid; the other two messages read or change the
 * board directly and answer with the game info as the asker sees it.
 */
import { tmproom } from "client/Scripts/Service/protobuf";
import type { Handlers } from "server/feature";
import { defineRoomType } from "server/features/party/parts";
import { ownRoomOf, roomOf } from "server/features/party/rooms";
import { Board } from "./board";
import { BoardWithBots } from "./regulars";
import type { Move } from "./rules/game";

// There are more seats than corners, so members can sit in the room without playing. The part made
// is `BoardWithBots`, which the handlers reach by its base class `Board`.
defineRoomType(tmproom.RoomType.DiziVive, { seats: 8, part: BoardWithBots });

type Asker = Parameters<typeof roomOf>[0];

const act = (ask: Asker, move: Move) => roomOf(ask).part(Board).act(ask.uid, move);

const board: Handlers = {
  "tmproom.BCSyncGameInfoRsp": (ask) => {
    const game = roomOf(ask).part(Board);
    game.repeatNews(ask.uid, ask.connection);
    return { gameInfo: game.gameInfo(ask.uid) };
  },
  "tmproom.BCModWinConditionRsp": (ask) => {
    const game = ownRoomOf(ask).part(Board);
    game.setCondition(ask.message);
    return { gameInfo: game.gameInfo(ask.uid) };
  },
  "tmproom.BCMoveRsp": (ask) => act(ask, { do: "move" }),
  "tmproom.BCPlayCardRsp": (ask) => act(ask, { do: "play", ...ask.message }),
  "tmproom.BCChooseBindUserRsp": (ask) => act(ask, { do: "bind", ...ask.message }),
  "tmproom.BCRandZadoCountRsp": (ask) => act(ask, { do: "count" }),
  "tmproom.BCRandZadoPositionRsp": (ask) => act(ask, { do: "position" }),
  "tmproom.BCGatherCoinRsp": (ask) => act(ask, { do: "gather" }),
  "tmproom.BCDealUpgradeBaseRsp": (ask) => act(ask, { do: "upgrade", ...ask.message }),
  "tmproom.BCDealZadoRsp": (ask) => {
    const { isDismantle, cardId } = ask.message;
    // The card id is passed on only if the player chose to dismantle; without it the move deals
    // with the bombs without a card.
    act(ask, isDismantle ? { do: "bombs", cardId } : { do: "bombs" });
  },
};

export const requests = { tmproom: board };
