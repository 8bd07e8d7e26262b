import type { OperationRegistry } from "client/games/RoomGame/Scripts/PushQueue";
import { tmproom } from "client/Scripts/Service/protobuf";
import { RodUroEmitter } from "../Global/RodUroEmitter";
import { RodUroMgr } from "../Global/RodUroMgr";
import { onGameStart, onStateChange, onSyncGame } from "./course";
import { onPlayCard, onQuery, onTriggerZado } from "./moves";

/** No push carries a hand. It is asked for at once, so that it is there when the push is shown. */
async function pullHand({ gameInfo }: { gameInfo: tmproom.RodUroInfo | null }): Promise<void> {
  await RodUroMgr.ins.asyncWatcherCardInfo(gameInfo!);
}

export const RodUroOperationRegistry: OperationRegistry = {
  "tmproom.PushLCSyncGame": { handle: (_, steps) => onSyncGame(steps) },
  "tmproom.PushLCGameStart": { immediatelyHandle: pullHand, handle: onGameStart },
  "tmproom.PushLCStateChange": {
    immediatelyHandle: (push) => push.gameInfo?.state === tmproom.RodUroState.LCGiveCard && pullHand(push),
    handle: onStateChange,
  },
  "tmproom.PushLCPlayCard": { immediatelyHandle: pullHand, handle: onPlayCard },
  "tmproom.PushLCQuery": { handle: onQuery },
  "tmproom.PushLCTriggerZado": { handle: onTriggerZado },
  "tmproom.PushLCGameOver": { handle: (push) => RodUroEmitter.emit("LC_GameOver", push) },
  // A turn is only shown by a state change, and who has left by the next push that carries the game.
  "tmproom.PushLCNextGamer": {},
  "tmproom.PushLCGameExtraUpdate": {},
};
