import { Component } from "../core/component";
import { component } from "../core/registry";
import { DESIGN, stage } from "../core/stage";

/** The root of a scene: covers the visible area and says how the design size fits the window. */
@component("Canvas", { order: -2 })
export class Canvas extends Component {
  static override readonly copied = ["width", "height", "fitWidth", "fitHeight"];

  width = DESIGN.width;
  height = DESIGN.height;
  /** With both set, the whole design is visible, and spare room in the window shows more of the scene. */
  fitWidth = true;
  fitHeight = true;

  override onLoad(): void {
    stage.events.on("resized", this.cover, this);
    this.refit();
  }

  /** Call after changing `fitWidth` or `fitHeight`. */
  refit(): void {
    stage.fit(stage.host, { width: this.width, height: this.height }, this.fitWidth, this.fitHeight);
  }

  override onDestroy(): void {
    stage.events.targetOff(this);
  }

  private cover(): void {
    const { width, height } = stage.size;
    this.node.resize(width, height);
    this.node.place(width * this.node.anchorX, height * this.node.anchorY);
  }
}
