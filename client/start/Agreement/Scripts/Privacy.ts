/*
 * Shows either a choice of two documents or, when opened from the settings, a single one. A
 * document is fetched when its panel is first shown, cut into labels and kept in its scroll view.
 * Whoever opened the view waits on a promise that is resolved once the reading is over.
 */
import { component, Label, Node, type ScrollView } from "engine";
import { PrivacyPolicyURL, UserAgreementURL } from "client/Scripts/Service/Constant";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { SyncPromise } from "client/Scripts/Utils/SyncPromise";
import { fetchArticleHtml, labelTexts } from "./article";

const FONT_SIZE = 26;
const LINE_HEIGHT = 42;

/** The user agreement and the privacy policy to read. */
@component("Privacy")
export class Privacy extends UIView {
  /** The panel that offers both documents; hidden when the view was opened for one of them. */
  basePanel!: Node;
  userAgreement!: ScrollView;
  userAgreementPanel!: Node;
  userAgreementRetry!: Node;
  privacyPolicy!: ScrollView;
  privacyPolicyPanel!: Node;
  privacyPolicyRetry!: Node;

  private fromSetting = false;
  private readonly donePromise = new SyncPromise();

  /**
   * Hiding the base panel shows no document yet; one of the two `onShow` methods has to follow.
   */
  show(fromSetting: boolean): void {
    this.fromSetting = fromSetting;
    this.basePanel.active = !fromSetting;
  }

  getDonePromise(): Promise<void> {
    return this.donePromise.promise;
  }

  async onShowUserAgreement(): Promise<void> {
    this.userAgreementPanel.active = true;
    await this.fill(this.userAgreement, this.userAgreementRetry, UserAgreementURL, "用户协议获取失败");
  }

  async onShowPrivacyPolicy(): Promise<void> {
    this.privacyPolicyPanel.active = true;
    await this.fill(this.privacyPolicy, this.privacyPolicyRetry, PrivacyPolicyURL, "隐私政策获取失败");
  }

  /** Returns to the choice of documents, or closes the view if it was opened for one of them. */
  onCloseModal(): void {
    // Clears both panels, so it need not know which one was open.
    this.userAgreementPanel.active = this.privacyPolicyPanel.active = false;
    if (this.fromSetting) this.onDone();
  }

  onDone(): void {
    this.donePromise.resolve();
  }

  private async fill({ content }: ScrollView, retry: Node, url: string, failure: string): Promise<void> {
    const container = content!;
    // Text that has arrived stays, so opening the document again costs no request.
    if (container.children.length) return;
    // Hidden while the request runs; it returns if that one fails too.
    retry.active = false;
    const [error, html] = await fetchArticleHtml(url);
    // Both conditions can change during the wait: the view may be gone, or another request for the
    // same document may have filled it first. Without the second check the text would appear
    // twice.
    if (!this.valid || container.children.length) return;
    retry.active = !!error;
    if (error) uiManager.toast(failure);
    else for (const text of labelTexts(html)) container.append(createLabel(text, container.width));
  }
}

/**
 * The width is fixed to the container's, and "grow" lets the height follow the wrapped text.
 */
function createLabel(text: string, width: number): Node {
  const node = new Node("text");
  node.width = width;
  node.color = 0x000000;
  const label = node.add(Label);
  Object.assign(label, {
    text,
    align: "left",
    fontSize: FONT_SIZE,
    lineHeight: LINE_HEIGHT,
    overflow: "grow",
  });
  return node;
}
