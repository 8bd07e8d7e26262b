import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { leaveTeam, syncTeam } from "client/Scripts/Store/teamLobby";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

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

  /** Goes back to the home page's party rooms. The player stays in the team. */
  openPartyList(): void {
    uiManager.backTo(UI.TabRoot);
    ZozEmitter.emit(CustomMessage.ScrollToParty);
  }
}
