import type { OperationRegistry } from "client/games/RoomGame/Scripts/PushQueue";
import {
  RodUroGameOverHandler,
  RodUroGameStartHandler,
  RodUroStateChangeHandler,
  RodUroSyncGameHandler,
} from "./course";
import { RodUroPlayCardHandler, RodUroQueryHandler, RodUroTriggerZadoHandler } from "./moves";

export const RodUroOperationRegistry: OperationRegistry = {
  "tmproom.PushLCSyncGame": RodUroSyncGameHandler,
  "tmproom.PushLCGameStart": RodUroGameStartHandler,
  "tmproom.PushLCStateChange": RodUroStateChangeHandler,
  "tmproom.PushLCPlayCard": RodUroPlayCardHandler,
  "tmproom.PushLCQuery": RodUroQueryHandler,
  "tmproom.PushLCTriggerZado": RodUroTriggerZadoHandler,
  "tmproom.PushLCGameOver": RodUroGameOverHandler,
  // These two show nothing: the turn comes with a state change, and a leaver's badge with the next pushed game.
  "tmproom.PushLCNextGamer": {},
  "tmproom.PushLCGameExtraUpdate": {},
};
