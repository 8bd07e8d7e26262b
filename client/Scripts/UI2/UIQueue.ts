import type { Node } from "engine";

interface Waiting {
  name: string;
  open(): Promise<Node | null>;
  answer(node: Node | null): void;
}

/** The views of one scene that wait for their turn. Each opens when the one before is gone. */
export class UIQueue {
  private readonly waiting: Waiting[] = [];
  private isOccupied = false;
  /** The view whose turn it is. */
  private current: Node | null = null;

  /** Never fails: a view that does not open gives null, and the next one takes its turn. */
  add(name: string, open: Waiting["open"]): Promise<Node | null> {
    return new Promise((answer) => {
      this.waiting.push({ name, open, answer });
      if (!this.isOccupied) this.openNext();
    });
  }

  /** If it is the turn of `before`, the others go on waiting for the view that takes its place. */
  handOver(before: Node, after: Node): void {
    if (this.current === before) this.waitFor(after);
  }

  /** The scene is over; those that still wait are not shown. */
  dismiss(): void {
    for (const { answer } of this.waiting.splice(0)) answer(null);
  }

  private async openNext(): Promise<void> {
    const next = this.waiting.shift();
    this.isOccupied = !!next;
    this.current = null;
    if (!next) return;
    const node = await next.open().catch((error: unknown) => {
      console.error("[open UI] queue", next.name, error);
      return null;
    });
    console.log("open", next.name, !!node);
    next.answer(node);
    if (node) this.waitFor(node);
    else this.openNext();
  }

  private waitFor(node: Node): void {
    this.current = node;
    node.whenGone(() => {
      if (this.current === node) this.openNext();
    });
  }
}
