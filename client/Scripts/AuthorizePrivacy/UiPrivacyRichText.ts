/*
 * Fills the RichText on its own node with the handler's text for `textType`, on load and again
 * whenever `refresh` is called. The three show methods are the targets of the links, which name
 * them in plain strings in consentText.ts, so a rename has to be made in both places.
 */
import { component, Component, RichText } from "engine";
import { platform } from "client/Scripts/MiniPlatform/PlatformApi";
import { UIUtil } from "client/Scripts/Utils/UIUtil";
import { ECustomPrivacyTextType } from "./consentText";
import { CustomPrivacyHandler } from "./CustomPrivacyHandler";

/** The text of a consent view; its links open the documents above it. */
@component("UiPrivacyRichText")
export class UiPrivacyRichText extends Component {
  /**
   * Read only by `refresh`, so a change after loading needs another call.
   */
  textType = ECustomPrivacyTextType.Authorize;

  override onLoad(): void {
    this.refresh();
  }

  refresh(): void {
    this.node.need(RichText).text = CustomPrivacyHandler.ins.getCostomRichText(this.textType);
  }

  showPolicy(): void {
    console.log("打开隐私政策");
    UIUtil.getInstance().showPrivacy("privacy", true, CustomPrivacyHandler.ins.persistRoot);
  }

  showTermsService(): void {
    UIUtil.getInstance().showPrivacy("", true, CustomPrivacyHandler.ins.persistRoot);
  }

  /** Opens the host's own privacy guideline. */
  showWxPrivacy(): void {
    console.log("打开微信隐私政策");
    platform.openPrivacyContract?.({
      success: () => {
        console.log("打开微信隐私政策成功");
      },
      fail: () => {
        console.log("打开微信隐私政策失败");
      },
    });
  }
}
