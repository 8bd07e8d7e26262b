import { component, Component, type Label, type Sprite } from "engine";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { TeamRoleType } from "client/Scripts/Service/Constant";
import { Account } from "client/Scripts/Store/Account";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

const ROLE_MARKS: Readonly<Record<number, string>> = {
  [TeamRoleType.Captain]: "captain",
  [TeamRoleType.SubCaptain]: "subCaptain",
  [TeamRoleType.Elite]: "elite",
};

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
    const mark = ROLE_MARKS[clan.role];
    this.role.node.active = !!mark;
    if (mark) AssetUtil.setSpriteFrame(this.role, `Texture/${mark}`, "Common");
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
