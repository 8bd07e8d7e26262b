import { clamp, component, Label, type Node } from "engine";
import { List } from "./List/List";

/** The height of a row, and so the distance of one step of the wheel. */
export const ROW_HEIGHT = 80;
/** A flick turns it no longer than this. */
const COAST_SECONDS = 0.7;

/**
 * A list of texts that comes to rest with one of them, the chosen one, in the middle of its window. Its node tells
 * "picked" with the index when the player has chosen another one.
 */
@component("Wheel")
export class Wheel extends List {
  index = 0;
  private texts: readonly string[] = [];
  /** The wheel is gliding after a flick, and its stop is scheduled. */
  private coasting = false;

  override onEnable(): void {
    super.onEnable();
    this.whileEnabled.listen(this.node, "scrolling", this.limitCoast);
    this.whileEnabled.listen(this.node, "scroll-ended", this.settle);
  }

  /** Turns to the chosen text, at once or in so many seconds. */
  show(texts: readonly string[], index: number, seconds = 0): void {
    this.texts = texts;
    this.index = index;
    this.numItems = texts.length;
    this.scrollView!.scrollTo({ y: index * ROW_HEIGHT }, seconds);
  }

  renderRow(row: Node, index: number): void {
    row.need(Label).text = this.texts[index]!;
  }

  private limitCoast(): void {
    const { dragging } = this.scrollView!;
    if (dragging) this.stopTimer(this.endCoast);
    else if (!this.coasting) this.after(COAST_SECONDS, this.endCoast);
    this.coasting = !dragging;
  }

  private endCoast(): void {
    this.coasting = false;
    this.scrollView!.stop();
  }

  private settle(): void {
    const { y } = this.scrollView!.offset;
    const row = clamp(Math.round(y / ROW_HEIGHT), 0, this.texts.length - 1);
    const way = Math.abs(y - row * ROW_HEIGHT);
    if (way >= 1) this.scrollView!.scrollTo({ y: row * ROW_HEIGHT }, way / ROW_HEIGHT);
    if (row === this.index) return;
    this.index = row;
    this.node.emit("picked", row);
  }
}

declare module "engine" {
  interface NodeEvents {
    picked: [row: number];
  }
}
