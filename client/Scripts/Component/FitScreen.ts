import { Canvas, component, Component, stage } from "engine";

/** Chooses by the window's shape whether its canvas fits the width or the height. */
@component("FitScreen", { requires: [Canvas] })
export class FitScreen extends Component {
  override onLoad(): void {
    this.listen(stage.events, "resized", this.fit);
    this.fit();
  }

  private fit(): void {
    const canvas = this.node.need(Canvas);
    const ratio = stage.host.width / stage.host.height;
    const fitWidth = ratio <= 1 && ratio <= canvas.width / canvas.height;
    if (canvas.fitWidth === fitWidth && canvas.fitHeight === !fitWidth) return;
    canvas.fitWidth = fitWidth;
    canvas.fitHeight = !fitWidth;
    console.log(`[当前适配方案] 适配${fitWidth ? "宽度" : "高度"}`);
    canvas.refit();
  }
}
