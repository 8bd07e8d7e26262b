import type { NodeEvent } from "../core/nodeEvent";
import { Component } from "../core/component";
import { component } from "../core/registry";

/** Nothing behind or above its node hears of touches and the wheel on it. */
@component("BlockInput")
export class BlockInput extends Component {
  override onEnable(): void {
    for (const name of ["touch-start", "touch-move", "touch-end", "touch-cancel", "wheel"] as const) {
      this.node.on(name, this.block, this);
    }
  }

  override onDisable(): void {
    this.node.targetOff(this);
  }

  private block(event: NodeEvent): void {
    event.stop();
  }
}
