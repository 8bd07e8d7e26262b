import { component, Layout, type Node } from "engine";
import { hasHomeBar } from "client/Scripts/Component/CityPicker";
import type { Wheel } from "client/Scripts/Component/Wheel";
import { UIView } from "client/Scripts/UI2/UIView2";

interface SinglePickerParams {
  options: string[];
  callback: (index: number, text: string) => void;
}

/** One wheel of texts to choose from. It is in no registry: whoever wants it puts it on the scene. */
@component("SinglePicker")
export class SinglePicker extends UIView<SinglePickerParams> {
  panel!: Node;
  safeArea!: Node;
  wheel!: Wheel;
  private params: SinglePickerParams = { options: [], callback() {} };

  override init(params: SinglePickerParams): void {
    this.params = params;
    this.safeArea.active = hasHomeBar();
    this.panel.need(Layout).arrange();
    this.wheel.show(params.options, 0);
  }

  confirm(): void {
    const { index } = this.wheel;
    const text = this.params.options[index];
    if (text !== undefined) this.params.callback(index, text);
    this.close();
  }

  override close(): void {
    this.node.destroy();
  }
}
