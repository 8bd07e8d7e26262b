/*
 * Prepares the view manager when the home scene loads and then greets the player by nickname in
 * the wired label.
 */
import { component, Component, type Label } from "engine";
import { services } from "client/FirstScene/scripts/services";

/** Where the player is between games. */
@component("HomeScene")
export class HomeScene extends Component {
  greeting!: Label;

  override onLoad(): void {
    services.uiManager.init();
    this.greeting.text = `${services.account.getNickName()}，欢迎回来！`;
  }
}
