/*
 * Keeps the key count visible and leads the player to more keys. The label is written anew on each
 * key event, and `offerKeys` picks the alert that suits the platform.
 */
import { component, Component, Label } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CustomMessage } from "client/Scripts/Service/CustomMessage";
import { Account } from "client/Scripts/Store/Account";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UI } from "client/Scripts/UI2/UIOptions";
import { Emitter } from "client/Scripts/Utils/Emitter";

/** Keeps a label on the number of the player's keys. */
@component("KeyCount", { requires: [Label] })
export class KeyCount extends Component {
  prefix = "";
  suffix = "";

  override onLoad(): void {
    this.listen(Emitter, CustomMessage.KeyChanged, this.render);
    // The event tells only of changes, so the first number is written here.
    this.render();
  }

  private render(): void {
    this.node.need(Label).text = `${this.prefix}${Account.getKeyNum()}${this.suffix}`;
  }
}

export function offerKeys(): void {
  uiManager.open(platform.isPaymentPlatform ? UI.KeyExchangeAlert : UI.KeyWatchVideoAlert);
}
