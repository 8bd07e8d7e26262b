import { Node, type Markup, type Prefab } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { Singleton } from "client/Scripts/Utils/Singleton";
import { consentText, type ECustomPrivacyTextType } from "./consentText";

export enum EWXCustomPrivacyState {
  /** The player has not been asked. */
  Pending = 1,
  OnView,
  AGREE,
  REJECT,
}

const events: Partial<Record<EWXCustomPrivacyState, string>> = {
  [EWXCustomPrivacyState.OnView]: "exposureAuthorization",
  [EWXCustomPrivacyState.AGREE]: "agree",
  [EWXCustomPrivacyState.REJECT]: "disagree",
};

/** Passes the host's request for privacy consent to the consent views, and the player's answer back. */
export class CustomPrivacyHandler extends Singleton<CustomPrivacyHandler>() {
  /** The parent of the consent views; it outlives scenes. */
  persistRoot: Node | null = null;
  private state = EWXCustomPrivacyState.Pending;
  /** Takes the answer to the host's latest request. */
  private answer: ((answer: { event: string }) => void) | null = null;

  checkWxApiState(): boolean {
    return platform.isWeChat && !!platform.requirePrivacyAuthorize && !!platform.onNeedPrivacyAuthorization;
  }

  registerPrivacyPopup(show: () => void, root: Node): void {
    this.persistRoot = root;
    if (!this.checkWxApiState()) return;
    platform.onNeedPrivacyAuthorization!((answer) => {
      this.answer = answer;
      if (this.state === EWXCustomPrivacyState.Pending) show();
    });
  }

  changeState(state: EWXCustomPrivacyState): void {
    this.state = state;
    const event = events[state];
    if (event) this.answer?.({ event });
  }

  /** Whether the player has agreed. A player who has not been asked yet is asked first. */
  async requireWxPrivacyAuthorize(): Promise<boolean> {
    if (!this.checkWxApiState()) return false;
    const agreed = await new Promise<boolean>((resolve) =>
      platform.requirePrivacyAuthorize!({
        success: () => resolve(true),
        fail: () => resolve(false),
        complete: () => resolve(false),
      }),
    );
    if (agreed) console.log("[CustomPrivacyHandler]-----wx隐私管线同意");
    return agreed;
  }

  addPrivacyView(view: Prefab | Node | null): void {
    const node = view instanceof Node ? view : view?.create();
    if (!node || !this.persistRoot?.valid) {
      console.error("[CustomPrivacyHandler]-----添加页面失败:", node, this.persistRoot);
      return;
    }
    node.place(0, 0);
    this.persistRoot.append(node);
  }

  getCostomRichText(type: ECustomPrivacyTextType): Markup {
    return consentText(type);
  }
}
