import { component, Component, type Button, type Label } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { anonymousName, isAnonymousGame } from "client/Scripts/Utils/overlay/anonymous";
import { Util } from "client/Scripts/Utils/Util";
import type { GiftMenu } from "./GiftMenu";

export type Receiver = Partial<Pick<UserInfo, "uid" | "nickname" | "avatar" | "dynamic_avatar">>;

/** Whom the gift panel sends to. */
@component("GiftReceiver")
export class GiftReceiver extends Component {
  avatar!: AvatarComp;
  emblem!: TeamAvatarComp;
  nameLabel!: Label;
  menu!: GiftMenu;
  button!: Button;
  /** 0 for the clan. */
  targetUid = 0;
  private choices: Receiver[] = [];

  offer(first: Receiver | null, choices: Receiver[]): void {
    this.choices = choices;
    this.menu.arrow.active = this.button.interactable = choices.length > 0;
    this.emblem.node.active = false;
    if (first) this.choose(first);
  }

  showTeam(): void {
    const team = Account.getUserTeamInfo();
    this.menu.arrow.active = this.button.interactable = this.avatar.node.active = false;
    this.nameLabel.text = Util.strClamp(team?.name, 7);
    this.emblem.init({ icon: team?.icon ?? "" });
  }

  onShowUserSelector(): void {
    const names = this.choices.map((user) => nameOf(user, 7));
    if (names.length) this.menu.open(names, (index) => this.choose(this.choices[index]!));
  }

  private choose(user: Receiver): void {
    const { uid = 0, avatar = "", dynamic_avatar = "" } = user;
    this.targetUid = uid;
    this.nameLabel.text = nameOf(user, 8);
    this.avatar.init(areStrangers() ? { avatar: Settings.anonymousReceiver } : { avatar, dynamic_avatar });
  }
}

function nameOf({ uid = 0, nickname }: Receiver, length: number): string {
  return areStrangers() ? anonymousName(uid) : Util.strClamp(nickname, length);
}

function areStrangers(): boolean {
  return AppContext.isZadoScene && isAnonymousGame();
}
