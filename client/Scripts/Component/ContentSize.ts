import { component, Component, stage } from "engine";

/** Gives its node the size of the screen. */
@component("ContentSize")
export class ContentSize extends Component {
  override onLoad(): void {
    this.node.resize(stage.size.width, stage.size.height);
  }
}
