/*
 * Ties the names of the room's push messages to the handlers that answer them. The handlers are
 * shared imports except for the extra update, whose handler is constructed at each call. A caller
 * therefore has to keep the registry it got: asking again gives a fresh handler without the state
 * gathered so far.
 */
import type { OperationRegistry } from "client/games/RoomGame/Scripts/PushQueue";
import { BCExtraUpdateHandler } from "./BCExtraUpdateHandler";
import {
  BCChooseBindUserHandler,
  BCDealZadoHandler,
  BCPlayCardHandler,
  BCRandZadoCountHandler,
  BCRandZadoPosHandler,
} from "./cardsAndBombs";
import {
  BCGameOverHandler,
  BCGameStartHandler,
  BCNextGamerHandler,
  BCRoomStateChangeHandler,
} from "./course";
import { BCGatherCoinHandler, BCGamerMoveHandler, BCUpgradeBaseHandler } from "./moves";

/** Each view gets its own, because the extra-update handler keeps state. */
export function operationRegistry(): OperationRegistry {
  // The keys are plain strings and must match the push names exactly. `PushBCStateChange` has an
  // entry with an empty handler, so nothing is done for it here.
  return {
    "tmproom.PushBCSyncGame": BCRoomStateChangeHandler,
    "tmproom.PushBCGameExtraUpdate": new BCExtraUpdateHandler(),
    "tmproom.PushBCGameStart": BCGameStartHandler,
    "tmproom.PushBCNextGamer": BCNextGamerHandler,
    "tmproom.PushBCStateChange": {},
    "tmproom.PushBCMove": BCGamerMoveHandler,
    "tmproom.PushBCPlayCard": BCPlayCardHandler,
    "tmproom.PushBCChooseBindUser": BCChooseBindUserHandler,
    "tmproom.PushBCDealZado": BCDealZadoHandler,
    "tmproom.PushBCRandZadoCount": BCRandZadoCountHandler,
    "tmproom.PushBCRandZadoPosition": BCRandZadoPosHandler,
    "tmproom.PushBCGatherCoin": BCGatherCoinHandler,
    "tmproom.PushBCUpgradeBase": BCUpgradeBaseHandler,
    "tmproom.PushBCGameOver": BCGameOverHandler,
  };
}
