import { component, Component, type BlockInput, type Node } from "engine";

const STEP_SECONDS = 0.125;

/** Covers the window and turns its picture in steps for as long as it is shown. */
@component("LoadingSpinner")
export class LoadingSpinner extends Component {
  /** The picture on its plate. */
  sign!: Node;
  shield!: BlockInput;
  image!: Node;

  override onEnable(): void {
    this.every(STEP_SECONDS, () => (this.image.angle -= 45));
  }
}
