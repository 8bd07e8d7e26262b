import { component } from "engine";
import { ConfirmEvent } from "client/Scripts/Service/Enums";
import { UIView } from "client/Scripts/UI2/UIView2";

/** A notice with one button, for `uiManager.confirm`. */
@component("IKnow")
export class IKnow extends UIView<object> {
  /** The answer goes first: once the node is gone, its opener takes it for unanswered. */
  confirm(): void {
    this.node.emit(ConfirmEvent.CONFIRM);
    this.close();
  }
}
