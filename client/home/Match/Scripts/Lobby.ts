import { leaveTeam, syncTeam } from "client/Scripts/Store/teamLobby";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { showPartyRooms } from "client/Scripts/Whereabouts/places";

/** The base of the team lobby and the custom room. The opener must have put the team into `TeamStore`. */
export class Lobby extends UIView {
  override onEnable(): void {
    syncTeam();
  }

  @noRepeat()
  override back(): Promise<void> {
    return leaveTeam();
  }

  inviteFriends(): void {
    uiManager.open(UI.InviteAlert);
  }

  openPartyList(): void {
    showPartyRooms();
  }
}
