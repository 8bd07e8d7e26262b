import { component, stage, type Label, type Node } from "engine";
import { services } from "client/FirstScene/scripts/services";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Util } from "client/Scripts/Utils/Util";

const CONFIRM_WIDTH = 208;
const CONFIRM_WIDTH_ALONE = 366;

export interface ConfirmOptions {
  /** Empty hides it. */
  title?: string;
  desc: string;
  showCancel?: boolean;
  cancelTxt?: string;
  cancelText?: string;
  confirmTxt?: string;
  confirmText?: string;
  autoClose?: boolean;
  /** Small, under the cancel label. */
  cancelSubText?: string;
  /** Darkens what lies beneath. */
  modal?: boolean;
  closeOnModalTap?: boolean;
}

/** Asks the player a question with one or two answers, which its node tells as `ConfirmEvent`s. */
@component("Confirm")
export class Confirm extends UIView<ConfirmOptions> {
  titleLabel!: Label;
  descLabel!: Label;
  cancelNode!: Node;
  cancelLabel!: Label;
  confirmNode!: Node;
  confirmLabel!: Label;
  cancelSubLabel!: Label;
  mask!: Node;
  autoClose = true;

  override onEnable(): void {
    Util.adaptScene(this.node);
    this.mask.resize(stage.size.width, stage.size.height);
  }

  override init(options: ConfirmOptions): void {
    const {
      title = "提示",
      showCancel = true,
      cancelSubText = "",
      modal = false,
      autoClose = true,
    } = options;
    this.titleLabel.text = title;
    this.titleLabel.node.active = !!title;
    this.descLabel.text = options.desc;
    this.cancelNode.active = showCancel;
    this.cancelLabel.text = options.cancelTxt ?? options.cancelText ?? "取消";
    this.cancelSubLabel.text = cancelSubText;
    this.confirmLabel.text = options.confirmTxt ?? options.confirmText ?? "确定";
    this.confirmNode.width = showCancel ? CONFIRM_WIDTH : CONFIRM_WIDTH_ALONE;
    this.confirmNode.x = showCancel ? 130 : 0;
    this.mask.active = modal;
    this.autoClose = autoClose;
  }

  onClickConfirm(): void {
    this.answer(ConfirmEvent.CONFIRM);
  }

  onClickCancel(): void {
    this.answer(ConfirmEvent.CANCEL);
  }

  private answer(event: string): void {
    this.node.emit(event);
    if (this.autoClose) services.uiManager.close(this.route.name);
  }
}
