import { component, Component } from "engine";
import { EFixType } from "../EnterGuard/EFixType";
import { EnterGuardMgr } from "../EnterGuard/EnterGuardMgr";

/** Lets the player repair the installation. */
@component("ButtonFix")
export class ButtonFix extends Component {
  onTap(): void {
    EnterGuardMgr.ins.showFixConfirm(EFixType.USER_CLICK);
  }
}
