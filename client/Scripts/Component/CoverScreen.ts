import { component, Component, stage } from "engine";

/** Scales its node until no edge of the screen is left bare: for backgrounds that must not be squeezed. */
@component("CoverScreen")
export class CoverScreen extends Component {
  override onLoad(): void {
    this.listen(stage.events, "resized", this.cover);
    this.cover();
  }

  private cover(): void {
    const { width, height } = this.node;
    this.node.scale = Math.max(1, stage.size.width / width, stage.size.height / height);
  }
}
