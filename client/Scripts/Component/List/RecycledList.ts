import { Component, ScrollView, stage, type Node } from "engine";
import { Recycler } from "./Recycler";
import { Removals } from "./Removals";
import type { RowTemplate } from "./RowNodes";

/** The base of all list components. Each subclass offers its own interface to the same recycler. */
export abstract class RecycledList extends Component {
  /** The one on this node, unless another is given. */
  scrollView: ScrollView | null = null;
  /** So many rows are made in one frame, the others in the next ones; 0 makes them all at once. */
  frameByFrameRenderNum = 0;
  /** As in a chat, the newest row is the last: where it shows, it goes on showing in a lower window. */
  protected readonly keepsEnd: boolean = false;

  private recycler_: Recycler | null = null;
  private readonly removals = new Removals();
  private windowLength = 0;

  /** `comes` is false for a row that has been in view all along. */
  protected abstract render(row: Node, index: number, comes: boolean): unknown;
  /** The row template. Called once; a template that lies in the content must be detached from it. */
  protected template(_content: Node): RowTemplate | null {
    return null;
  }

  override onLoad(): void {
    // Created now, before the template and the content's layout would load.
    void this.recycler;
  }

  override onEnable(): void {
    const { content } = this.recycler;
    this.whileEnabled.listen(this.scrollView!.node, "scrolling", this.request);
    this.whileEnabled.listen(content, "child-changed", this.request);
    this.whileEnabled.listen(content.parent!, "resized", this.onResized);
    this.arrange();
    this.onResized();
  }

  override onDestroy(): void {
    this.recycler_?.rows.destroy();
  }

  get content(): Node | null {
    return this.scrollView?.content ?? null;
  }

  /** How far behind the start of the content the row begins. */
  placeOf(index: number): number {
    return this.recycler.placeOf(index);
  }

  /** Whether the row overlaps the window along the scroll direction. A row that touches its edge does. */
  checkInView(row: Node): boolean {
    const { axis } = this.recycler;
    const start = axis.startOf(row) - axis.offset;
    return start <= axis.windowLength && start + axis.lengthOf(row) >= 0;
  }

  /** Updates the rows at once. The list also does so by itself before each frame that needs it. */
  arrange(): void {
    if (!this.running || this.recycler.busy) return;
    this.recycler.rows.madePerFrame = this.frameByFrameRenderNum;
    if (!this.recycler.arrange()) this.after(0, this.request);
  }

  protected get recycler(): Recycler {
    if (this.recycler_) return this.recycler_;
    this.scrollView ??= this.node.get(ScrollView);
    const content = this.scrollView?.content;
    if (!content) throw new Error(`${this.className} needs a ScrollView with a content`);
    const render = (row: Node, index: number, comes: boolean) => this.render(row, index, comes);
    const gone = (index: number) => this.removals.gone(index);
    this.recycler_ = new Recycler(this.scrollView!, content, render, gone);
    this.recycler_.rows.template = this.template(content);
    return this.recycler_;
  }

  private onResized(): void {
    const { axis, count } = this.recycler;
    const lost = this.windowLength - axis.windowLength;
    this.windowLength = axis.windowLength;
    this.request();
    if (this.keepsEnd && lost > 0 && axis.offset > axis.maxOffset - lost - 1) this.scrollToRow(count - 1, 0);
  }

  protected request(): void {
    if (!this.recycler.busy) stage.requestArrange(this);
  }

  /** Draws all shown rows again, even if there are as many as before. */
  protected reset(count: number): void {
    this.recycler.outdate();
    this.resize(count);
  }

  /** Adds or removes rows at the end, without redrawing the shown ones. */
  protected resize(count: number): void {
    this.recycler.count = count;
    this.arrange();
  }

  protected scrollToRow(index: number, seconds: number): void {
    const { recycler } = this;
    if (index < 0 || index >= recycler.count) return;
    this.arrange();
    recycler.scrollTo(index, seconds);
    this.arrange();
  }

  /** In `done` the owner takes away the datum and sets the new count. Newer data may lack the row already. */
  protected removeRow(index: number, slide: number, done: () => void): void {
    if (index < 0 || index >= this.recycler.count) return done();
    this.removals.add(index, slide, done);
    this.every(0, this.remove);
  }

  private remove(dt: number): void {
    if (!this.removals.step(dt, this.recycler)) this.stopTimer(this.remove);
    this.request();
  }
}
