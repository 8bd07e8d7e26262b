import { Node, type Prefab } from "engine";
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

/** Between a host that wants the player's consent to its privacy terms and the views that ask for it. */
export class CustomPrivacyHandler extends Singleton<CustomPrivacyHandler>() {
  /** Where the views go: over all scenes. */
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

  /** Whether the player has agreed, asking him where he has not been asked yet. */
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

  getCostomRichText(type: ECustomPrivacyTextType): string {
    return consentText(type);
  }
}
