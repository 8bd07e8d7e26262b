import { DisplayNames } from "client/Scripts/Service/DisplayNames";
import type { tmproom } from "client/Scripts/Service/protobuf";
import { Account } from "client/Scripts/Store/Account";
import { PartyStore } from "client/Scripts/Store/PartyStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { curScene } from "client/Scripts/Utils/asset/scenes";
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
  const hasStakes = end.name === "tmproom.PushLCGameOver";
  const overInfo = end.push as tmproom.PushLCGameOver;
  // The other game shows its result on the board.
  if (hasStakes && curScene === "Home" && !PartyStore.roomInfo.isGaming)
    return void uiManager.openWhenFree(UI.RodUroGameOverPopup, { overInfo });
  const own = overInfo.rankArray.find(({ uid }) => Account.isSelf(uid));
  const game_name = hasStakes ? DisplayNames.RodUro : DisplayNames.DiziVive;
  if (own) void tellResult({ game_name, rank: own.rank, coin: hasStakes ? own.coin : 0 });
}
