import { component, Graphics } from "engine";

const ARROW = { width: 24, height: 14 };

/** A speech bubble in the fill colour: its ends bulge over the sides of the node, its arrow hangs below. */
@component("Tooltip")
export class Tooltip extends Graphics {
  override onLoad(): void {
    this.listen(this.node, "resized", this._updateGraphics);
    this._updateGraphics();
  }

  _updateGraphics(): void {
    const { width, height } = this.node;
    const bottom = -height / 2;
    this.clear()
      .roundRect(-(width + height) / 2, bottom, width + height, height, height / 2)
      .fill()
      .move(-ARROW.width / 2, bottom)
      .line(ARROW.width / 2, bottom)
      .line(0, bottom - ARROW.height)
      .close()
      .fill();
  }
}
