import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { tellResult } from "client/Scripts/Whereabouts/missedResults";
import { unseenResult } from "./unseenResult";

/**
 * For a result whose table is gone: the player is out of the room, or it has another game by now. One that he was reading
 * has closed with the room's page, and comes again.
 */
export function tellLostResult(): void {
  const end = unseenResult.current;
  unseenResult.noteSeen();
  if (!end) return;
  if (end.name === "tmproom.PushLCGameOver")
    return void uiManager.openWhenFree(UI.RodUroGameOverPopup, {
      overInfo: end.push as tmproom.PushLCGameOver,
    });
  // The other game shows its result on the board, and has no stakes.
  const own = (end.push as tmproom.PushBCGameOver).rankArray.find(({ uid }) => Account.isSelf(uid));
  if (own) void tellResult({ game_name: DisplayNames.DiziVive, rank: own.rank, coin: 0 });
}
