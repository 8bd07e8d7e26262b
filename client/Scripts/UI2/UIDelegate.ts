import { component, Component } from "engine";

/** Tells when a view's node is gone. */
@component("UIDelegate")
export class UIDelegate extends Component {
  onRemove: (() => void) | null = null;

  override onDestroy(): void {
    this.onRemove?.();
  }
}
