import type { NodeEvents } from "./eventTables";
import type { Node } from "./node";

/** An event that travels along the tree. */
export class NodeEvent<Data = unknown> {
  /** Where it was sent from. */
  target!: Node;
  /** The node whose listeners are being called. */
  current!: Node;
  stopped = false;

  constructor(
    readonly type: keyof NodeEvents,
    readonly data: Data,
  ) {}

  stop(): void {
    this.stopped = true;
  }
}
