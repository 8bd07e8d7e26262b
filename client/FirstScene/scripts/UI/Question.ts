import { component, Component, stage, type Label, type Node } from "engine";

const CONFIRM_WIDTH = 208;
const CONFIRM_WIDTH_ALONE = 366;

export interface QuestionOptions {
  /** Empty hides it. */
  title?: string;
  desc: string;
  showCancel?: boolean;
  cancelTxt?: string;
  cancelText?: string;
  confirmTxt?: string;
  confirmText?: string;
  /** A small text under the cancel label. */
  cancelSubText?: string;
  /** Darkens what lies beneath. */
  modal?: boolean;
  autoClose?: boolean;
}

/** The panel of a question with one or two answers. */
@component("Question")
export class Question extends Component {
  titleLabel!: Label;
  descLabel!: Label;
  cancelNode!: Node;
  cancelLabel!: Label;
  cancelSubLabel!: Label;
  confirmNode!: Node;
  confirmLabel!: Label;
  mask!: Node;
  /** Receives the answer; the caller of `ask` sets it. */
  onAnswer: ((yes: boolean) => void) | null = null;

  override onEnable(): void {
    this.whileEnabled.listen(stage.events, "resized", this.cover);
    this.cover();
  }

  ask(options: QuestionOptions): void {
    const { title = "提示", showCancel = true, cancelSubText = "", modal = false } = options;
    this.titleLabel.text = title;
    this.titleLabel.node.active = !!title;
    this.descLabel.text = options.desc;
    this.cancelNode.active = showCancel;
    this.cancelLabel.text = options.cancelTxt ?? options.cancelText ?? "取消";
    this.cancelSubLabel.text = cancelSubText;
    this.cancelLabel.node.y = cancelSubText ? 14 : 3;
    this.confirmLabel.text = options.confirmTxt ?? options.confirmText ?? "确定";
    this.confirmNode.width = showCancel ? CONFIRM_WIDTH : CONFIRM_WIDTH_ALONE;
    this.confirmNode.x = showCancel ? 130 : 0;
    this.mask.active = modal;
  }

  onClickConfirm(): void {
    this.onAnswer?.(true);
  }

  onClickCancel(): void {
    this.onAnswer?.(false);
  }

  private cover(): void {
    this.mask.resize(stage.size.width, stage.size.height);
  }
}
