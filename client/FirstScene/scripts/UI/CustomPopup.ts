import { component, Component, stage, type Label, type Node } from "engine";
import type { CustomPopupOptions } from "./events";

const CONFIRM_WIDTH = 208;
const CONFIRM_WIDTH_ALONE = 366;

/** The popup of the main bundle, for when nothing else has loaded. */
@component("CustomPopup")
export class CustomPopup extends Component {
  titleLabel!: Label;
  descLabel!: Label;
  cancelButton!: Node;
  cancelLabel!: Label;
  cancelSubLabel!: Label;
  confirmButton!: Node;
  confirmLabel!: Label;
  mask!: Node;

  private success: CustomPopupOptions["success"];
  private autoClose = true;

  override onLoad(): void {
    this.mask.resize(stage.size.width, stage.size.height);
  }

  init(options: CustomPopupOptions): void {
    const { title = "提示", showCancel = true, modal = false, cancelSubText = "" } = options;
    this.titleLabel.text = title;
    this.titleLabel.node.parent!.active = !!title;
    this.descLabel.text = options.desc;
    this.cancelButton.active = showCancel;
    this.cancelLabel.text = options.cancelTxt ?? "取消";
    this.cancelSubLabel.text = cancelSubText;
    this.cancelLabel.node.y = cancelSubText ? 14 : 3;
    this.confirmLabel.text = options.confirmTxt ?? "确定";
    this.confirmButton.width = showCancel ? CONFIRM_WIDTH : CONFIRM_WIDTH_ALONE;
    this.confirmButton.x = showCancel ? 130 : 0;
    this.mask.active = modal;
    this.autoClose = options.autoClose ?? true;
    this.success = options.success;
  }

  onClickConfirm(): void {
    this.answer({ confirm: true });
  }

  onClickCancel(): void {
    this.answer({ cancel: true });
  }

  close(): void {
    this.node.destroy();
  }

  private answer(answer: { confirm?: true; cancel?: true }): void {
    this.success?.(answer);
    if (this.autoClose) this.close();
  }
}
