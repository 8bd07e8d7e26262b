import { component, type Markup, type RichText } from "engine";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { UIView } from "client/Scripts/UI2/UIView2";

/** Asks before a grid's finale, through `uiManager.confirm`. Closing it in any other way than by its button answers false. */
@component("ActMidAutumnConfirm")
export class ActMidAutumnConfirm extends UIView<{ desc: Markup; closeOnModalTap?: boolean }> {
  msgLabel!: RichText;

  override init({ desc }: { desc: Markup }): void {
    this.msgLabel.text = desc;
  }

  onConfirm(): void {
    super.close();
    this.node.emit(ConfirmEvent.CONFIRM);
  }

  override close() {
    this.node.emit(ConfirmEvent.CANCEL);
    return super.close();
  }
}
