import type { Node } from "./node";

/** An event that travels along the tree. */
export class NodeEvent {
  /** Where it was sent from. */
  target!: Node;
  /** Whose listeners are being called. */
  current!: Node;
  stopped = false;

  constructor(
    readonly type: string,
    readonly data?: unknown,
  ) {}

  stop(): void {
    this.stopped = true;
  }
}
