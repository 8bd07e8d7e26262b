import { component, Component, stage, type Label, type Node } from "engine";

const CONFIRM_WIDTH = 208;
const CONFIRM_WIDTH_ALONE = 366;
/** A title of up to so many letters stands on a ribbon, a longer one inside the panel. */
const RIBBON_LETTERS = 7;
/** Design units from the panel's upper edge to the text: below a ribbon, a long title, or without a title. */
const ABOVE = { ribbon: 84, title: 132, nothing: 64 };
/** Between the text and the buttons, and from their middle to the lower edge. */
const [GAP, BELOW] = [44, 102];
const BUTTON_HEIGHT = 92;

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

/** With only one button nothing is asked: the player is told something, and should read it. */
export const isNotice = ({ showCancel = true }: Partial<QuestionOptions>) => !showCancel;

/** The panel of a question with one or two answers. */
@component("Question")
export class Question extends Component {
  panel!: Node;
  ribbon!: Node;
  /** On the ribbon. */
  titleLabel!: Label;
  /** A long title. */
  headingLabel!: Label;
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
    this.descLabel.text = options.desc;
    this.cancelNode.active = showCancel;
    this.cancelLabel.text = options.cancelTxt ?? options.cancelText ?? "取消";
    this.cancelSubLabel.text = cancelSubText;
    this.cancelLabel.node.y = cancelSubText ? 14 : 3;
    this.confirmLabel.text = options.confirmTxt ?? options.confirmText ?? "确定";
    this.confirmNode.width = showCancel ? CONFIRM_WIDTH : CONFIRM_WIDTH_ALONE;
    this.confirmNode.x = showCancel ? 130 : 0;
    this.mask.active = modal;
    this.arrange(title);
  }

  /** The panel is as high as its text needs. */
  private arrange(title: string): void {
    const { panel, ribbon, titleLabel, headingLabel, descLabel } = this;
    const hasRibbon = title.length > 0 && title.length <= RIBBON_LETTERS;
    titleLabel.text = hasRibbon ? title : "";
    headingLabel.text = hasRibbon ? "" : title;
    descLabel.fit();
    const above = hasRibbon ? ABOVE.ribbon : title ? ABOVE.title : ABOVE.nothing;
    panel.height = above + descLabel.node.height + GAP + BUTTON_HEIGHT / 2 + BELOW;
    const top = panel.height / 2;
    ribbon.active = hasRibbon;
    ribbon.width = 170 + 46 * title.length;
    ribbon.y = top - 6;
    headingLabel.node.y = top - 78;
    descLabel.node.y = top - above - descLabel.node.height / 2;
    for (const button of [this.cancelNode, this.confirmNode]) button.y = BELOW - top;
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
