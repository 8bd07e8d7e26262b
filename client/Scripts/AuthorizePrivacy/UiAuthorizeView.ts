/*
 * Slides in on load and reports OnView, then AGREE once the player consents. A refusal lays
 * `confirmView` on top and changes no state, so this view stays open and can still be agreed to.
 */
import { component, type Prefab } from "engine";
import { CustomPrivacyHandler, EWXCustomPrivacyState } from "./CustomPrivacyHandler";
import { UiAuthorizeViewBase } from "./UiAuthorizeViewBase";

/** Asks for consent to the privacy terms. */
@component("UiAuthorizeView")
export class UiAuthorizeView extends UiAuthorizeViewBase {
  confirmView!: Prefab;

  override onLoad(): void {
    this.onShow();
    CustomPrivacyHandler.ins.changeState(EWXCustomPrivacyState.OnView);
  }

  onTouchAgree(): void {
    this.onHide();
    CustomPrivacyHandler.ins.changeState(EWXCustomPrivacyState.AGREE);
  }

  onTouchReject(): void {
    CustomPrivacyHandler.ins.addPrivacyView(this.confirmView);
  }
}
