import type { Component } from "./component";
import type { Node } from "./node";
import type { ComponentClass } from "./registry";

/** What a component may want to know when its node is put away and taken out again. */
export interface Reusable {
  unuse?(): void;
  reuse?(...args: unknown[]): void;
}

/** Keeps nodes that are needed again and again, in place of destroying and making them. */
export class NodePool {
  private readonly nodes: Node[] = [];

  /** `told` is the component class whose `unuse` and `reuse` are called. */
  constructor(private readonly told?: ComponentClass<Component & Reusable>) {}

  get size(): number {
    return this.nodes.length;
  }

  /** The one put in last, or null. */
  get(...args: unknown[]): Node | null {
    const node = this.nodes.pop();
    if (!node) return null;
    if (!node.valid) return this.get(...args);
    this.handler(node)?.reuse?.(...args);
    return node;
  }

  put(node: Node): void {
    if (!node.valid || this.nodes.includes(node)) return;
    node.detach();
    this.nodes.push(node);
    this.handler(node)?.unuse?.();
  }

  clear(): void {
    for (const node of this.nodes.splice(0)) node.destroy();
  }

  private handler(node: Node): Reusable | null {
    return this.told ? node.get(this.told) : null;
  }
}
