/*
 * Slides the second question in on load. Leaving reports REJECT to the shared handler before the
 * program exits, while thinking again only removes this panel and leaves the handler's state
 * alone.
 */
import { component } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { CustomPrivacyHandler, EWXCustomPrivacyState } from "./CustomPrivacyHandler";
import { UiAuthorizeViewBase } from "./UiAuthorizeViewBase";

/** Asks again after a refusal. A second refusal ends the game. */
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
