import { clamp, guarded, Layout, stage, type Node, type ScrollView } from "engine";
import { Lines } from "./Lines";
import { NOT_DRAWN, RowNodes, type Row } from "./RowNodes";
import { ScrollAxis } from "./ScrollAxis";

/**
 * Shows any number of rows with as many nodes as fill the window of a scroll view: the node of a row that has left
 * it is kept for another one. A row is drawn whenever it comes into the window. Direction, columns, gaps and
 * margins are those of the content's layout. Rows may differ in length and change it at any time: what the player
 * looks at stays where it is. Other children of the content stand in front of the rows.
 */
export class Recycler {
  count = 0;
  /** Lines that are kept ready beyond the end of the window. */
  ahead = 0;
  /** The content's layout, disabled: only its gaps, margins and columns are read. */
  readonly layout: Layout;
  readonly axis: ScrollAxis;
  readonly rows: RowNodes;
  /** A line holds one row of a list and several of a grid. */
  readonly lines = new Lines();
  lanes = 1;
  /** While rows are drawn and placed. */
  busy = false;
  private version = 0;
  /** The row of the last instant scroll. It is held in place for one more frame, while new rows settle their sizes. */
  private aim = { index: 0, frame: -Infinity };

  constructor(
    scrollView: ScrollView,
    readonly content: Node,
    /** `comes` is false for a row that has been in view all along. */
    private readonly render: (row: Node, index: number, comes: boolean) => unknown,
    /** How far a row that is being taken away is gone, from 0 to 1. */
    private readonly gone: (index: number) => number,
  ) {
    this.layout = content.get(Layout) ?? new Layout();
    this.layout.enabled = false;
    this.axis = new ScrollAxis(scrollView, content);
    this.rows = new RowNodes(content);
  }

  /** All rows are drawn again when they are next in view. Those out of view go, since their data may be gone. */
  outdate(): void {
    this.version++;
    for (const [index, { version }] of [...this.rows.entries])
      if (version === NOT_DRAWN) this.rows.drop(index);
  }

  /** Updates the rows for the data, the scroll position and their own sizes. False if another pass is needed. */
  arrange(): boolean {
    const { rows, lines, version } = this;
    const count = rows.template ? this.count : 0;
    this.busy = true;
    this.measureSurroundings();
    lines.count = Math.ceil(count / this.lanes);
    rows.dropFrom(count);
    let complete = true;
    // Rows that turn out shorter than expected make room for more.
    for (let round = 0, more = true; more && round < 8; round++) {
      const [first, last] = this.range();
      complete = this.show(first, last);
      const [nextFirst, nextLast] = this.range();
      more = nextFirst < first || nextLast > last;
    }
    this.forgetHidden();
    this.place();
    this.busy = false;
    // The handler of a row may have loaded more.
    return complete && version === this.version && count === (rows.template ? this.count : 0);
  }

  /** The rows in view stay where they are on screen. */
  insertInFront(count: number): void {
    const { axis, lines } = this;
    const filled = lines.count > 0;
    this.count += count;
    this.rows.renumber(0, count);
    lines.splice(0, 0, count);
    if (!filled) return;
    axis.contentLength = lines.total;
    axis.shift(lines.start(count) - lines.start(0));
  }

  /** The row's datum may be gone already, and the rows behind it show the right ones: all are drawn again. */
  remove(index: number): void {
    this.outdate();
    this.rows.drop(index);
    this.rows.renumber(index, -1);
    if (this.lanes === 1 && index < this.lines.count) this.lines.splice(index, 1, 0);
  }

  /** Brings the row to the start of the window, as far as the content reaches. */
  scrollTo(index: number, seconds: number): void {
    this.axis.scrollTo(() => this.goalOf(index), seconds);
    this.aim = { index, frame: seconds > 0 ? -Infinity : stage.frames };
  }

  /** How far behind the start of the content the row begins. */
  placeOf(index: number): number {
    return this.lines.start(Math.floor(index / this.lanes));
  }

  private goalOf(index: number): number {
    if (index === 0) return 0;
    return index >= this.count - 1 ? this.lines.total : this.placeOf(index);
  }

  private measureSurroundings(): void {
    const { layout, axis, rows } = this;
    const [gap, after] = axis.vertical ? [layout.gapY, layout.bottom] : [layout.gapX, layout.right];
    let before = axis.vertical ? layout.top : layout.left;
    for (const child of this.content.children) {
      if (!child.active || rows.owns(child)) continue;
      axis.put(child, before);
      before += axis.lengthOf(child) + gap;
    }
    this.lines.space(before, after, gap);
    if (!rows.template) return;
    const { width, height } = rows.size;
    this.lines.estimate = (axis.vertical ? height : width) || 10;
    this.lanes = Math.max(1, layout.columns);
    if (layout.kind !== "grid" || layout.columns) return;
    const room = this.content.width - layout.left - layout.right + layout.gapX + 0.01;
    this.lanes = Math.max(1, Math.floor(room / (width + layout.gapX)));
  }

  /** The rows in view, and some more. */
  private range(): [first: number, last: number] {
    const { lines, lanes, axis } = this;
    const last = lines.at(axis.offset + axis.windowLength) + this.ahead;
    const count = Math.min(this.count, lines.count * lanes);
    return [lines.at(axis.offset) * lanes, Math.min((last + 1) * lanes, count) - 1];
  }

  /** False if some have to wait for the next frame. */
  private show(first: number, last: number): boolean {
    const { rows, axis } = this;
    const from = axis.offset;
    const held = this.firstKnown(first, last);
    const before = this.placeOf(held);
    let complete = true;
    for (let index = first; complete && index <= last; index++) {
      const row = rows.get(index) ?? rows.take(index, (other) => other >= first && other <= last);
      if (!row) complete = false;
      else if (row.version !== this.version) this.draw(index, row);
    }
    this.measureLines(first, last);
    this.stretch(from, this.placeOf(held) - before);
    return complete;
  }

  private draw(index: number, row: Row): void {
    const comes = row.version === NOT_DRAWN;
    row.version = this.version;
    guarded(
      () => `row ${index} of ${this.content.path}`,
      () => this.render(row.node, index, comes),
    );
  }

  /** Rows out of view are redrawn when they return, since their data may change without notice. */
  private forgetHidden(): void {
    const [first, last] = this.range();
    for (const [index, row] of this.rows.entries) if (index < first || index > last) row.version = NOT_DRAWN;
  }

  /** The first row in view that already has a node. It stays in place when rows before it change size. */
  private firstKnown(first: number, last: number): number {
    for (let index = first; index <= last; index++) if (this.rows.get(index)) return index;
    return first;
  }

  private measureLines(first: number, last: number): void {
    const { lines, lanes, axis } = this;
    for (let index = first; index <= last; index += lanes) {
      let longest = 0;
      for (let lane = 0; lane < lanes; lane++) {
        const row = this.rows.get(index + lane);
        if (row) longest = Math.max(longest, axis.lengthOf(row.node) || 10);
      }
      if (!longest) continue;
      const gone = lanes === 1 ? this.gone(index) : 0;
      lines.measure(index / lanes, longest - gone * (longest + lines.gap));
    }
  }

  /** Gives the content its size. What is in view stays there, whatever has changed in front of it. */
  private stretch(from: number, shift: number): void {
    const { axis } = this;
    const inside = from >= 0 && from <= axis.maxOffset;
    axis.contentLength = this.lines.total;
    const jumped = stage.frames <= this.aim.frame + 1;
    if (!jumped && !shift) return;
    const wanted = jumped ? this.goalOf(this.aim.index) : from + shift;
    const next = jumped || inside ? clamp(wanted, 0, axis.maxOffset) : wanted;
    if (next !== axis.offset) axis.shift(next - axis.offset);
  }

  private place(): void {
    const { layout, lanes, axis } = this;
    const { box } = this.content;
    for (const [index, { node }] of this.rows.entries) {
      axis.put(node, this.placeOf(index));
      if (lanes === 1 && layout.kind !== "grid") continue;
      const lane = index % lanes;
      const { width, height } = node;
      if (axis.vertical) node.x = box.x + layout.left + lane * (width + layout.gapX) + width * node.anchorX;
      else node.y = box.y + layout.bottom + lane * (height + layout.gapY) + height * node.anchorY;
    }
  }
}
