/*
 * Shows a player's clan on his card and opens the clan's page from there. The helper clanOf gets
 * the clan, and show displays it and keeps the id for the click.
 */
import { component, Component, type Label, type Sprite } from "engine";
import { showClanRole } from "client/Scripts/Component/clanRole";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import type { Result } from "client/Scripts/Service/http";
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

  show(clan: UserInfo["team_info"], clanId?: number): void {
    this.node.active = !!clan;
    if (!clan) return;
    // The separate id wins, and the clan's own tid serves when that id is 0 or missing.
    this.tid = clanId || clan.tid;
    this.nameLabel.text = clan.name;
    this.emblem.init(clan);
    showClanRole(this.role, clan.role);
  }

  onOpenClanInfo(): void {
    uiManager.closeViewOf(this.node);
    uiManager.open(UI.Team, { tid: this.tid });
  }
}

/**
 * Another player's clan comes straight from his record with no further call; for one's own,
 * Account updates it first, and a failure is handed on as the error.
 */
export async function clanOf(user: UserInfo): Promise<Result<UserInfo["team_info"]>> {
  if (!Account.isSelf(user.uid)) return [null, user.team_info];
  const [error, status] = await Account.updateUserTeamInfo();
  return error ? [error, null] : [null, status.team_info];
}
