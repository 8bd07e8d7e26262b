/*
 * Keeps and draws the receiver of a gift, either a player picked from a menu or the own clan. The
 * panel calls offer() or showTeam() and reads targetUid when it sends. Names and pictures go
 * through drawings that look into the user cache, so a bare uid is enough to begin with. The names
 * stand in the order of the choices, which lets the menu's index find the receiver.
 */
import { component, Component, type Button, type Label } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { AvatarComp } from "client/Scripts/Component/AvatarComp";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { Account } from "client/Scripts/Store/Account";
import { AppContext } from "client/Scripts/Store/AppContext";
import { UserCache } from "client/Scripts/Store/UserCache";
import type { UserInfo } from "client/Scripts/Store/UserInfo";
import { Drawing } from "client/Scripts/Utils/drawing";
import { anonymousName, isAnonymousGame } from "client/Scripts/Utils/overlay/anonymous";
import { Util } from "client/Scripts/Utils/Util";
import type { GiftMenu } from "./GiftMenu";

/** The uid is enough: name and picture are drawn when they come. */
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
  private names: string[] = [];
  /**
   * Separate from the drawing of the chosen receiver: this one makes the names for the menu.
   */
  private readonly offered = new Drawing(this);
  private readonly chosen = new Drawing(this);

  offer(first: Receiver | null, choices: Receiver[]): void {
    this.choices = choices;
    this.offered.show(() => (this.names = choices.map((user) => nameOf(latest(user), 7))));
    // Without choices the menu stays shut and the first receiver is the only one.
    this.menu.arrow.active = this.button.interactable = choices.length > 0;
    this.emblem.node.active = false;
    if (first) this.choose(first);
  }

  showTeam(): void {
    // Runs when the panel is set up and again when the clan's data have come, so it must bear
    // repetition and a clan that is not known yet.
    const team = Account.getUserTeamInfo();
    this.menu.arrow.active = this.button.interactable = this.avatar.node.active = false;
    this.nameLabel.text = Util.strClamp(team?.name, 7);
    this.emblem.init({ icon: team?.icon ?? "" });
  }

  onShowUserSelector(): void {
    if (this.names.length) this.menu.open(this.names, (index) => this.choose(this.choices[index]!));
  }

  private choose(user: Receiver): void {
    // Set outside the drawing, so that the target is right at once, even before name and picture
    // are known.
    this.targetUid = user.uid ?? 0;
    this.chosen.show(() => {
      const { avatar = "", dynamic_avatar = "", ...known } = latest(user);
      this.nameLabel.text = nameOf(known, 8);
      // In an anonymous game the same picture stands for everybody, and the player's own one is
      // not passed on.
      this.avatar.init(areStrangers() ? { avatar: Settings.anonymousReceiver } : { avatar, dynamic_avatar });
    });
  }
}

function latest(user: Receiver): Receiver {
  // The cache comes last and wins: a receiver handed over as "A" but cached as "B" is shown as
  // "B".
  return { ...user, ...UserCache.getUserInfo(user.uid ?? 0) };
}

function nameOf({ uid = 0, nickname }: Receiver, length: number): string {
  // The anonymous name is made from the uid alone; the length limits only real nicknames.
  return areStrangers() ? anonymousName(uid) : Util.strClamp(nickname, length);
}

function areStrangers(): boolean {
  return AppContext.isZadoScene && isAnonymousGame();
}
