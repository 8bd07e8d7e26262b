/*
 * Lets the player pair a ground with a crest and sends the pair out as an event. `init` sets the
 * starting pair and checks the matching toggles; each later pick stores its half and redraws the
 * preview from both halves. Nothing is saved here: `onConfirm` closes the popup and fires
 * `UpdateTeamIcon`, and the listener decides what to do with the choice.
 */
import { component, type Toggle, type ToggleGroup } from "engine";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Emitter } from "client/Scripts/Utils/Emitter";

/** Numbers from "1" to "10". */
type Choice = { bg?: string | undefined; icon?: string | undefined };

/** Puts an emblem together from a ground and a crest. */
@component("ChooseTeamIconAlert")
export class ChooseTeamIconAlert extends UIView<Choice> {
  preview!: TeamAvatarComp;
  tabs!: ToggleGroup;
  icons!: ToggleGroup;
  grounds!: ToggleGroup;
  private bg = "1";
  private icon = "1";

  /** A member starts from the clan's own emblem. */
  override init(given: Choice): void {
    // An emblem "3-7" means ground "3" and crest "7". The given pair counts only when the account
    // has no clan.
    const [bg, icon] = Account.getUserTeamInfo()?.icon.split("-") ?? [given.bg, given.icon];
    // Both halves are needed; otherwise the pair stays at "1" and "1".
    if (bg && icon) [this.bg, this.icon] = [bg, icon];
    // Choices count from 1 and toggles from 0, so "3" checks the toggle at index 2. A number
    // without a toggle checks nothing.
    this.grounds.toggles[Number(this.bg) - 1]?.check(true);
    this.icons.toggles[Number(this.icon) - 1]?.check(true, true);
    this.tabs.toggles[0]!.check(true, true);
  }

  onSwicthTab({ node }: Toggle): void {
    this.icons.node.active = node.name === "icon";
    this.grounds.node.active = node.name === "bg";
  }

  onSelectIcon(_cell: Toggle, icon: string): void {
    this.icon = icon;
    this.showPreview();
  }

  onSelectBg(_cell: Toggle, bg: string): void {
    this.bg = bg;
    this.showPreview();
  }

  onConfirm(): void {
    this.close();
    Emitter.fire(CustomMessage.UpdateTeamIcon, this.bg, this.icon);
  }

  private showPreview(): void {
    this.preview.init({ icon: `${this.bg}-${this.icon}` });
  }
}
