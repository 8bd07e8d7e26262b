import { copyNode, Node, NodePool, stage, type Component, type Size } from "engine";

/** A node to make copies of, or a prefab. */
export type RowTemplate = Node | { create(): Node };

export interface Row {
  node: Node;
  /** Which state of the data it shows. */
  version: number;
}

/** The version of a row that has yet to be drawn. */
export const NOT_DRAWN = -1;

interface Reused extends Component {
  unuse?(): void;
  reuse?(): void;
}

/**
 * The nodes that stand for the rows of a list in its content. Their components are told by `unuse` that their
 * row has gone, and by `reuse` that they get another one.
 */
export class RowNodes {
  /** So many are made in one frame; 0 sets no limit. */
  madePerFrame = 0;
  private template_: RowTemplate | null = null;
  private size_: Size | null = null;
  private readonly shown = new Map<number, Row>();
  private readonly pool = new NodePool();
  private readonly all = new WeakSet<Node>();
  private made = { frame: -1, count: 0 };

  constructor(private readonly content: Node) {}

  get template(): RowTemplate | null {
    return this.template_;
  }
  /** Setting it destroys all rows of the previous template. */
  set template(template: RowTemplate | null) {
    this.destroy();
    this.template_ = template;
    this.size_ = null;
  }

  /** The size of a fresh row, before any data is drawn into it. */
  get size(): Size {
    if (this.size_) return this.size_;
    const node = this.make();
    this.pool.put(node);
    const { width, height, scaleX, scaleY } = node;
    return (this.size_ = { width: width * Math.abs(scaleX), height: height * Math.abs(scaleY) });
  }

  owns(node: Node): boolean {
    return this.all.has(node);
  }

  get(index: number): Row | undefined {
    return this.shown.get(index);
  }

  get entries(): Iterable<[index: number, row: Row]> {
    return this.shown;
  }

  /** A node for this row: a recycled or a new one. Null if `madePerFrame` nodes were made in this frame already. */
  take(index: number, needed: (index: number) => boolean): Row | null {
    let node = this.spare(needed);
    if (!node && this.pool.size) {
      node = this.pool.get()!;
      tell(node, "reuse");
    }
    if (!node && this.mayMake()) node = this.make();
    if (!node) return null;
    if (node.parent !== this.content) this.content.append(node);
    const row = { node, version: NOT_DRAWN };
    this.shown.set(index, row);
    return row;
  }

  /** Out of the content, into the pool. */
  drop(index: number): void {
    const row = this.shown.get(index);
    if (!row) return;
    this.shown.delete(index);
    tell(row.node, "unuse");
    this.pool.put(row.node);
  }

  dropFrom(first: number): void {
    for (const index of [...this.shown.keys()]) if (index >= first) this.drop(index);
  }

  /** The rows from `first` on have got other numbers. */
  renumber(first: number, by: number): void {
    const rows = [...this.shown];
    this.shown.clear();
    for (const [index, row] of rows) this.shown.set(index >= first ? index + by : index, row);
  }

  destroy(): void {
    this.pool.clear();
    for (const { node } of this.shown.values()) node.destroy();
    this.shown.clear();
    if (this.template_ instanceof Node) this.template_.destroy();
  }

  /** A new node from the template. It stands for no row and has no parent. */
  make(): Node {
    const template = this.template_!;
    const node = template instanceof Node ? copyNode(template) : template.create();
    node.active = true;
    this.all.add(node);
    return node;
  }

  private spare(needed: (index: number) => boolean): Node | null {
    for (const [index, { node }] of this.shown) {
      if (needed(index)) continue;
      this.shown.delete(index);
      tell(node, "unuse");
      tell(node, "reuse");
      return node;
    }
    return null;
  }

  private mayMake(): boolean {
    if (this.made.frame !== stage.frames) this.made = { frame: stage.frames, count: 0 };
    return !this.madePerFrame || this.made.count++ < this.madePerFrame;
  }
}

export function tell(node: Node, what: "unuse" | "reuse"): void {
  for (const component of node.components) (component as Reused)[what]?.();
}
