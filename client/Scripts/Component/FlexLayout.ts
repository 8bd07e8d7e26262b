/*
 * Works like a small flexbox with one line. A layout pass first gives the free space to the
 * children with a positive flex, then measures again and places them according to justifyContent.
 * It runs at the start, when the node is resized and when a property is set after loading.
 */
import { component, Component, type Node } from "engine";

export const Direction = { HORIZONTAL: 0, VERTICAL: 1 } as const;
export const JustifyContent = { FLEX_START: 0, FLEX_END: 1, SPACE_BETWEEN: 2, CENTER: 3 } as const;
type Direction = (typeof Direction)[keyof typeof Direction];
type JustifyContent = (typeof JustifyContent)[keyof typeof JustifyContent];

/** In `flex`: neither sized nor moved. */
const LEFT_OUT = -1;

/** Lays the children out along one axis and shares the free space among them. */
@component("FlexLayout")
export class FlexLayout extends Component {
  static override readonly copied = ["direction", "justifyContent", "flex"];

  private _direction: Direction = Direction.VERTICAL;
  private _justifyContent: JustifyContent = JustifyContent.FLEX_START;
  private _flex: readonly number[] = [];

  get direction(): Direction {
    return this._direction;
  }
  set direction(value: Direction) {
    this._direction = value;
    this.changed();
  }

  get justifyContent(): JustifyContent {
    return this._justifyContent;
  }
  set justifyContent(value: JustifyContent) {
    this._justifyContent = value;
    this.changed();
  }

  /** By child: its share of the free space; 0 keeps its size, -1 leaves it out. */
  get flex(): readonly number[] {
    return this._flex;
  }
  set flex(value: readonly number[]) {
    this._flex = value;
    this.changed();
  }

  override start(): void {
    this.listen(this.node, "resized", this.updateLayout);
    this.updateLayout();
  }

  updateLayout(): void {
    const { node } = this;
    if (!node.valid) return;
    const isRow = this._direction === Direction.HORIZONTAL;
    // The index is taken before the filter, so hidden children keep their entry in flex and the
    // others don't shift.
    const items = node.children
      .map((child, index) => ({ child, flex: this._flex[index] ?? 0 }))
      .filter(({ child, flex }) => child.active && flex !== LEFT_OUT);
    const length = (one: Node) => (isRow ? one.width : one.height);

    const fixed = this.getTotalSize(items.map(({ child, flex }) => (flex > 0 ? 0 : length(child))));
    const shares = this.getTotalSize(items.map(({ flex }) => Math.max(flex, 0)));
    // In a column 500 high with flex [0, 1, 3] and a first child of 100, 400 is free and the
    // others get 100 and 300. If the fixed children are too long already, the flexible ones shrink
    // to 0.
    const free = Math.max(0, length(node) - fixed);
    for (const { child, flex } of items) {
      if (flex > 0) child[isRow ? "width" : "height"] = (free * flex) / shares;
    }

    // Measured again after the sizing: flexible children have normally used up the room, so
    // justifyContent then has nothing left to spread.
    const spare = length(node) - this.getTotalSize(items.map(({ child }) => length(child)));
    const { before, between } = this.spread(spare, items.length);
    const { box } = node;
    let at = before;
    for (const { child } of items) {
      if (isRow) child.x = box.x + at + child.width * child.anchorX;
      else child.y = box.y + box.height - at - child.height * (1 - child.anchorY);
      at += length(child) + between;
    }
  }

  getTotalSize(sizes: readonly number[]): number {
    return sizes.reduce((total, size) => total + size, 0);
  }

  /** Where the spare room goes; it is negative where the children are too long. */
  private spread(spare: number, count: number): { before: number; between: number } {
    const { FLEX_END, CENTER, SPACE_BETWEEN } = JustifyContent;
    if (this._justifyContent === FLEX_END) return { before: spare, between: 0 };
    if (this._justifyContent === CENTER) return { before: spare / 2, between: 0 };
    // A single child has no gap, and the check also avoids a division by zero. With 120 to spare,
    // three children get two gaps of 60.
    const isSpread = this._justifyContent === SPACE_BETWEEN && count > 1;
    return { before: 0, between: isSpread ? spare / (count - 1) : 0 };
  }

  private changed(): void {
    // Before loading, a setter only stores its value; start then lays everything out once.
    if (this.loaded) this.updateLayout();
  }
}
