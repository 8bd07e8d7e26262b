import { component, Component, type Node } from "engine";

const STEP_SECONDS = 0.125;

/** Turns its picture in steps for as long as it is shown. */
@component("LoadingSpinner")
export class LoadingSpinner extends Component {
  image!: Node;

  override onEnable(): void {
    this.every(STEP_SECONDS, () => (this.image.angle -= 45));
  }
}
