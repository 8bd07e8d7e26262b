import { component, Component, type Label, type Sprite } from "engine";
import { showClanRole } from "client/Scripts/Component/clanRole";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";

/** The clan on a player's card. */
@component("ProfileClan")
export class ProfileClan extends Component {
  emblem!: TeamAvatarComp;
  nameLabel!: Label;
  role!: Sprite;
  private tid = 0;

  async loadClanInfo(user: UserInfo): Promise<void> {
    const clan = Account.isSelf(user.uid) ? await ownClan() : user.team_info;
    if (!this.valid) return;
    this.node.active = !!clan;
    if (!clan) return;
    this.tid = user.clan_id || clan.tid;
    this.nameLabel.text = clan.name;
    this.emblem.init(clan);
    showClanRole(this.role, clan.role);
  }

  onOpenClanInfo(): void {
    uiManager.close(UI.Profile);
    uiManager.open(UI.Team, { tid: this.tid });
  }
}

async function ownClan(): Promise<UserInfo["team_info"]> {
  const [error, status] = await Account.updateUserTeamInfo();
  return error ? null : status.team_info;
}
