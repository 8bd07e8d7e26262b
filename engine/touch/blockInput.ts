import type { NodeEvent } from "../core/nodeEvent";
import { Component } from "../core/component";
import { component } from "../core/registry";

/** Keeps touches and wheel events on its node from the nodes behind it and from its ancestors. */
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
