import { services } from "client/FirstScene/scripts/services";
import { Api } from "client/Scripts/Service/Api";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { TeamStore } from "client/Scripts/Store/TeamStore";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";
import { GONE, Latest } from "client/Scripts/Utils/latest";
import { showRefusal } from "client/Scripts/ZozAdaptor/showRefusal";
import { NetStateEvents, ZozEmitter } from "client/Scripts/ZozAdaptor/ZozEmitter";
import { enterGame } from "client/Scripts/ZozAdaptor/ZozPushHandler";
import { zozSocket } from "client/Scripts/ZozAdaptor/ZozSocket";

/** What the pages have in common on which a team gathers. Whoever opens one has put the team into the store. */
export class Lobby extends UIView {
  private following: (() => void)[] = [];
  private readonly latestTeam = new Latest(this);

  override onEnable(): void {
    ZozEmitter.on(NetStateEvents.ReconnectSuccess, this.onReconnectSuccess, this);
    this.syncTeam();
  }

  override onDisable(): void {
    ZozEmitter.targetOff(this);
    for (const stop of this.following.splice(0)) stop();
  }

  /** Takes what ends a subscription; it ends when the page is hidden. */
  protected follow(...stops: (() => void)[]): void {
    this.following.push(...stops);
  }

  /** The server knows best. A team that it no longer has is left without a word. */
  protected async syncTeam(): Promise<void> {
    try {
      const answer = await this.latestTeam.of(zozSocket.syncTeam(TeamStore.teamInfo.tid));
      if (answer !== GONE && answer.body.teamInfo) TeamStore.update(answer.body.teamInfo);
    } catch {
      // Without a connection it has not said anything; the next one asks again.
      if (zozSocket.usable) this.leave();
    }
  }

  /** What happened while nobody could tell: a game that has begun, or changes in the team. */
  private async onReconnectSuccess(): Promise<void> {
    const [error, state] = await Api.getUserGameState({ uid: Account.getUid() });
    if (error) services.uiManager.toast(error.getMessage());
    else if (!this.valid) return;
    else if (state.game_info?.rid > 0) {
      enterGame({ gameType: state.game_info.game_type, rid: state.game_info.rid });
    } else this.syncTeam();
  }

  /** The way out is open, whatever the server says. */
  @noRepeat()
  override async back(): Promise<void> {
    await zozSocket.exitTeam(TeamStore.teamInfo.tid).catch(showRefusal);
    this.leave();
  }

  private leave(): void {
    TeamStore.update({ tid: 0 });
    if (this.valid && this.route.name) services.uiManager.closeFrom(this.route.name);
  }

  inviteFriends(): void {
    services.uiManager.open(UI.InviteAlert);
  }

  /** To the party rooms, where others look for company. The player stays in the team. */
  openPartyList(): void {
    services.uiManager.backTo(UI.TabRoot);
    ZozEmitter.emit(CustomMessage.ScrollToParty);
  }
}
