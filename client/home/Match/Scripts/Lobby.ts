import type { Node } from "engine";
import { GamePlayType } from "client/Scripts/Service/Constant";
import { leaveTeam, syncTeam } from "client/Scripts/Store/teamLobby";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Auth } from "client/Scripts/Utils/Auth";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { observe } from "client/Scripts/Utils/observe";
import { showPartyRooms } from "client/Scripts/Whereabouts/places";

/** The base of the team lobby and the custom room. The opener must have put the team into `TeamStore`. */
export class Lobby extends UIView {
  /** What lies on the table: the bomb of the classic game, or the cat of Duver Izu. */
  bomb!: Node;
  cat!: Node;

  override onEnable(): void {
    syncTeam();
    observe(this.whileEnabled, () => {
      this.cat.active = TeamStore.teamInfo.gameType === GamePlayType.Angry;
      this.bomb.active = !this.cat.active;
    });
  }

  override start(): void {
    Auth.checkAuthOn(this);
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
