import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

/** Shows the clan that the player has just joined or founded, in place of the list of clans to join. */
export function enterClan(tid: number): void {
  uiManager.deleteRecordIfExist(UI.RecommendTeam);
  uiManager.open(UI.Team, { tid });
}
