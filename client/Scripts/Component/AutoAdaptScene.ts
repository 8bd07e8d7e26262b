import { component, Component } from "engine";
import { adaptScene } from "client/Scripts/Utils/util/nodes";

/** Scales its node with the window, each time it is switched on. */
@component("AutoAdaptScene")
export class AutoAdaptScene extends Component {
  override onEnable(): void {
    adaptScene(this.node);
  }
}
