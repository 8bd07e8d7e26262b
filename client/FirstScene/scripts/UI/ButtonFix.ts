/*
 * Hides its node when a native shell is present; otherwise a tap opens the repair confirmation,
 * marked as the user's own request.
 */
import { component, Component } from "engine";
import { EFixType } from "../EnterGuard/EFixType";
import { EnterGuardMgr } from "../EnterGuard/EnterGuardMgr";
import { shell } from "../native/shell";

/** Lets the player repair the installation. */
@component("ButtonFix")
export class ButtonFix extends Component {
  override onLoad(): void {
    if (shell()) this.node.active = false;
  }

  onTap(): void {
    EnterGuardMgr.ins.showFixConfirm(EFixType.USER_CLICK);
  }
}
