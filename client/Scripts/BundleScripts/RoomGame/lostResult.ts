import type { tmproom } from "client/Scripts/Service/protobuf";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { unseenResult } from "./unseenResult";

/**
 * For a result whose table is gone: the player is out of the room, or it has another game by now. One that he was reading
 * has closed with the room's page, and comes again.
 */
export function tellLostResult(): void {
  const end = unseenResult.current;
  unseenResult.noteSeen();
  // The other game has no stakes.
  if (end?.name !== "tmproom.PushLCGameOver") return;
  void uiManager.openWhenFree(UI.RodUroGameOverPopup, { overInfo: end.push as tmproom.PushLCGameOver });
}
