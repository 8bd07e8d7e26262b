import { component, type Node, type ToggleGroup } from "engine";
import { uiManager } from "client/Scripts/UI2/UIManager2";
import { UIView } from "client/Scripts/UI2/UIView2";
import { GrayUtil } from "client/Scripts/Utils/GrayUtil";

/** Picks what the coloured die will show. The callback is not called if it closes without a choice. */
@component("StepChooser")
export class StepChooser extends UIView<{ throwCallback(steps: number): unknown }> {
  /** Its toggles are named by their steps. */
  steps!: ToggleGroup;
  btnThrow!: Node;
  /** The toast for a throw without a choice. */
  hint = "";

  override init(): void {
    this.refreshLayout();
  }

  refreshLayout(): void {
    GrayUtil.changeGrayEffect(this.btnThrow, !this.steps.checked);
  }

  onTouchThrow(): void {
    const chosen = this.steps.checked;
    if (!chosen) return uiManager.toast(this.hint);
    this.route.params.throwCallback(Number(chosen.node.name));
    this.close();
  }
}
