import { component, Label, Layout, type Node, type Prefab } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { noRepeat } from "client/Scripts/Utils/decorators";

export interface ActionSheetParams {
  options: string[];
  /** The sheet stays open until `close` is called. */
  onSelect: (option: string, close: () => void) => unknown;
}

/** A bottom sheet of text options above a cancel button. */
@component("ActionSheet")
export class ActionSheet extends UIView<ActionSheetParams> {
  optionSlot!: Node;
  /** A button with a label somewhere in it. */
  optionPrefab!: Prefab;
  private params: ActionSheetParams | null = null;

  /** The rows stay on screen while the sheet slides out, and a second tap must not choose again. */
  override close(): void {
    this.params = null;
    super.close();
  }

  override init(params: ActionSheetParams): void {
    this.params = params;
    for (const option of params.options) {
      const row = this.optionPrefab.create();
      row.first(Label)!.text = option;
      row.on("click", () => this.choose(option));
      this.optionSlot.append(row);
    }
    // Now, since the sheet is about to slide in by its height.
    for (const node of [this.optionSlot, this.node]) node.need(Layout).arrange();
  }

  private readonly choose = noRepeat()((option: string) => this.params?.onSelect(option, () => this.close()));
}
