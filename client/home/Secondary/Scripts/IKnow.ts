import { component } from "engine";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { UIView } from "client/Scripts/UI2/UIView2";

/** A notice with one button, for `uiManager.confirm`. */
@component("IKnow")
export class IKnow extends UIView<object> {
  /** Emits before it closes: `uiManager.confirm` counts a destroyed node as no answer. */
  confirm(): void {
    this.node.emit(ConfirmEvent.CONFIRM);
    this.close();
  }
}
