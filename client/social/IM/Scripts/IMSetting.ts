/*
 * Shows the clan's name, emblem and weekly power, and lets the player mute its chat. `clan`
 * refreshes the record, then `show` reads it from `Account` and fills the sheet, or closes the
 * view if there is no clan. The two tap handlers work with the `tid` that `show` stored.
 */
import { component, type Label, type Node, type Toggle } from "engine";
import { GroupStore } from "client/Scripts/BundleScripts/IM/GroupStore";
import type { TeamAvatarComp } from "client/Scripts/Component/TeamAvatarComp";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Need } from "client/Scripts/Utils/need";

/** The settings of the clan's chat. */
@component("IMSetting")
export class IMSetting extends UIView {
  sheet!: Node;
  emblem!: TeamAvatarComp;
  nameLabel!: Label;
  powerLabel!: Label;
  silent!: Toggle;
  /**
   * 0 until `show` has run. The sheet with the controls that use it stays inactive until then.
   */
  private tid = 0;

  private readonly clan = new Need(this, () => Account.updateUserTeamInfo(), this.show, {
    tells: true,
  });

  private show(): void {
    const clan = Account.getUserTeamInfo();
    // The player is in no clan any more, which its chat below this sheet tells him.
    if (!clan) return this.close();
    this.sheet.active = true;
    this.tid = clan.tid;
    this.emblem.init(clan);
    this.nameLabel.text = clan.name;
    this.powerLabel.text = `我的周战力：${clan.week_power ?? 0}`;
    // The mute state comes from `GroupStore`, not from the clan's record, and `onToggleSilent`
    // writes it back there under the same id.
    this.silent.checked = GroupStore.isSilent(clan.tid);
  }

  onToggleSilent({ checked }: Toggle): void {
    GroupStore.setSilent(this.tid, checked);
  }

  onOpenTeam(): void {
    uiManager.open(UI.Team, { tid: this.tid });
  }
}
