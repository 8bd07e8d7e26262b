import { component, Label, Layout, type Node, type Prefab } from "engine";
import { UIView } from "client/Scripts/UI2/UIView2";
import { Util } from "client/Scripts/Utils/Util";

export interface ActionSheetParams {
  options: string[];
  /** The sheet stays open until `close` is called. */
  onSelect: (option: string, close: () => void) => void;
}

/** Texts to choose from, above a button that leaves things as they are. */
@component("ActionSheet")
export class ActionSheet extends UIView<ActionSheetParams> {
  optionSlot!: Node;
  /** A button with a label somewhere in it. */
  optionPrefab!: Prefab;
  private params: ActionSheetParams | null = null;

  override onEnable(): void {
    Util.adaptScene(this.node);
  }

  override onDisable(): void {
    this.params = null;
  }

  override init(params: ActionSheetParams): void {
    this.params = params;
    for (const option of params.options) {
      const row = this.optionPrefab.create();
      row.first(Label)!.text = option;
      row.on("click", () => this.params?.onSelect(option, () => this.close()));
      this.optionSlot.append(row);
    }
    // Now, since the sheet is about to slide in by its height.
    for (const node of [this.optionSlot, this.node]) node.get(Layout)!.arrange();
  }
}

declare module "client/Scripts/UI2/UIViews" {
  interface Views {
    ActionSheet: ActionSheet;
  }
}
