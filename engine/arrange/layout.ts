import type { Node } from "../core/node";
import { Component } from "../core/component";
import { component } from "../core/registry";
import { stage } from "../core/stage";

/**
 * Puts the active children of its node in a row, a column or a grid, in drawing order. Their scale does not
 * count: a button that is pressed, or a row that grows as it appears, leaves its neighbours where they are.
 */
@component("Layout", { order: -1 })
export class Layout extends Component {
  static override readonly copied = [
    ..."kind left right top bottom gapX gapY columns centred rightToLeft upwards fitContent".split(" "),
  ];

  kind: "row" | "column" | "grid" = "row";
  left = 0;
  right = 0;
  top = 0;
  bottom = 0;
  gapX = 0;
  gapY = 0;
  /** The number of columns of a grid; 0 takes as many as fit the width. */
  columns = 0;
  /** Puts each row in the middle, also a last one that is shorter. */
  centred = false;
  rightToLeft = false;
  /** Makes a column or a grid grow upwards instead of downwards. */
  upwards = false;
  /** The node takes the size of its content, in the direction it grows in. */
  fitContent = false;

  override onEnable(): void {
    for (const event of ["child-added", "child-removed", "child-changed", "resized"] as const) {
      this.node.on(event, this.request, this);
    }
    this.request();
  }

  override onDisable(): void {
    this.node.targetOff(this);
  }

  private request(): void {
    stage.requestArrange(this);
  }

  /** Arranges at once; works on detached nodes too. */
  arrange(): void {
    const children = this.node.ordered.filter((child) => child.active);
    if (this.kind === "row") this.line(children);
    else if (this.kind === "column") this.stack(children.map((child) => [child]));
    else this.stack(this.rows(children));
  }

  private line(children: readonly Node[]): void {
    const { node } = this;
    if (this.fitContent) node.width = this.left + this.widthOf(children) + this.right;
    this.placeRow(children);
  }

  private stack(rows: readonly (readonly Node[])[]): void {
    const { node } = this;
    const total = sum(rows, tallest) + this.gapY * Math.max(rows.length - 1, 0) + this.top + this.bottom;
    if (this.fitContent) node.height = total;
    const { box } = node;
    let passed = this.upwards ? this.bottom : this.top;
    for (const row of rows) {
      const height = tallest(row);
      const low = this.upwards ? box.y + passed : box.y + box.height - passed - height;
      for (const child of row) {
        const spare = (height - child.height) / 2;
        child.y = low + spare + child.height * child.anchorY;
      }
      if (this.kind === "grid") this.placeRow(row);
      passed += height + this.gapY;
    }
  }

  private widthOf(row: readonly Node[]): number {
    return sum(row, (child) => child.width) + this.gapX * Math.max(row.length - 1, 0);
  }

  private placeRow(row: readonly Node[]): void {
    const { box } = this.node;
    let passed = this.rightToLeft ? this.right : this.left;
    if (this.centred) passed = (box.width - this.widthOf(row)) / 2;
    for (const child of row) {
      const width = child.width;
      const from = this.rightToLeft ? box.x + box.width - passed - width : box.x + passed;
      child.x = from + width * child.anchorX;
      passed += width + this.gapX;
    }
  }

  private rows(children: readonly Node[]): Node[][] {
    const room = this.node.width - this.left - this.right + 0.01;
    const rows: Node[][] = [];
    let used = Infinity;
    for (const child of children) {
      const row = rows.at(-1);
      const full = this.columns ? row?.length === this.columns : used + this.gapX + child.width > room;
      if (row && !full) {
        row.push(child);
        used += this.gapX + child.width;
      } else {
        rows.push([child]);
        used = child.width;
      }
    }
    return rows;
  }
}

function tallest(row: readonly Node[]): number {
  return Math.max(0, ...row.map((child) => child.height));
}

function sum<T>(items: readonly T[], measure: (item: T) => number): number {
  return items.reduce((total, item) => total + measure(item), 0);
}
