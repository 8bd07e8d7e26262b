import { component, Component, type Node, type Toggle } from "engine";
import { Settings } from "client/FirstScene/scripts/Settings";
import type { HostButton, HostSettings } from "client/Scripts/MiniPlatform/hostTypes";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";

/** Seconds until the layout has settled and the host's button can be laid over it. */
const LAYING_SECONDS = 0.1;

/** The settings that only WeChat or QQ have. A host's buttons lie over the canvas, so they must hide under dialogs. */
@component("HostButtons")
export class HostButtons extends Component {
  gameClub!: Node;
  customerService!: Node;
  addFriend!: Toggle;

  private button: HostButton | undefined;
  private isHidden = false;

  override onLoad(): void {
    this.gameClub.active = platform.isWeChat;
    this.addFriend.node.parent!.active = platform.isQQ;
    if (platform.isQQ) this.showPermission(platform.getSetting());
    this.after(LAYING_SECONDS, this.lay);
    this.atEnd(() => this.button?.destroy());
  }

  private lay(): void {
    if (platform.isWeChat) this.button = platform.createGameClubButton?.(this.gameClub);
    if (platform.isQQ)
      this.button = platform.createAddFriendButton?.(this.customerService, Settings.customerServiceOpenId);
    if (this.isHidden) this.hide();
    else this.show();
  }

  show(): void {
    this.isHidden = false;
    this.button?.show();
  }

  hide(): void {
    this.isHidden = true;
    this.button?.hide();
  }

  async hideFor(dialog: Promise<void>): Promise<void> {
    this.hide();
    await dialog.finally(() => this.valid && this.show());
  }

  /** Only the host's own page can change the permission, so the switch goes back until that has answered. */
  openSetting(toggle: Toggle): Promise<void> {
    toggle.checked = !toggle.checked;
    return this.showPermission(platform.openSetting());
  }

  private async showPermission(reading: Promise<HostSettings>): Promise<void> {
    const { authSetting } = await reading;
    if (this.valid) this.addFriend.checked = !!authSetting["setting.addFriend"];
  }
}
