import { component, Component, stage } from "engine";

/** Keeps its node as large as the screen. */
@component("ContentSize")
export class ContentSize extends Component {
  override onLoad(): void {
    this.listen(stage.events, "resized", this.cover);
    this.cover();
  }

  private cover(): void {
    this.node.resize(stage.size.width, stage.size.height);
  }
}
