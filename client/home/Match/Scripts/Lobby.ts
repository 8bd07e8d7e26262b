import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { leaveTeam, syncTeam } from "client/Scripts/Store/teamLobby";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";

/** What the pages have in common on which a team gathers. Whoever opens one has put the team into the store. */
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

  /** To the party rooms, where others look for company. The player stays in the team. */
  openPartyList(): void {
    uiManager.backTo(UI.TabRoot);
    ZozEmitter.emit(CustomMessage.ScrollToParty);
  }
}
