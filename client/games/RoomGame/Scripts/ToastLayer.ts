import { component, Component, type Node } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";

const SECONDS = 2;

/** A game's toasts. Each game's own subscribes `show` to its event. */
@component("ToastLayer")
export class ToastLayer extends Component {
  /** Toasts appear on this node; without one, at their usual place. */
  anchor: Node | null = null;

  show(text: string | undefined): void {
    if (text) uiManager.toast(text, SECONDS, this.anchor?.worldPosition);
  }
}
