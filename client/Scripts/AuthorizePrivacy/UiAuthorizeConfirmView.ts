import { component } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CustomPrivacyHandler, EWXCustomPrivacyState } from "./CustomPrivacyHandler";
import { UiAuthorizeViewBase } from "./UiAuthorizeViewBase";

/** Over the first question when it was refused: without consent the game ends. */
@component("UiAuthorizeConfirmView")
export class UiAuthorizeConfirmView extends UiAuthorizeViewBase {
  override onLoad(): void {
    this.onShow();
  }

  onTouchExit(): void {
    CustomPrivacyHandler.ins.changeState(EWXCustomPrivacyState.REJECT);
    platform.exitMiniProgram();
  }

  onTouchThinkAgain(): void {
    this.onHide();
  }
}
