import { component, Component, Label, stage } from "engine";

/** Lets a line of text grow up to a width, then wraps it for good. */
@component("LabelMaxWidth")
export class LabelMaxWidth extends Component {
  maxWidth = 0;

  override start(): void {
    this.listen(this.node, "resized", this.updateWidth);
  }

  updateWidth(): void {
    // The label is still measuring itself. The stage calls back before it paints.
    if (this.node.get(Label) && this.node.width > this.maxWidth) stage.requestArrange(this);
  }

  arrange(): void {
    const label = this.node.get(Label);
    if (!label) return;
    label.overflow = "grow";
    this.node.width = this.maxWidth;
  }
}
