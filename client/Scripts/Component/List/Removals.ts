import type { Recycler } from "./Recycler";

const SECONDS = 0.25;

interface Removal {
  index: number;
  part: number;
  /** Units that the row slides sideways meanwhile. */
  slide: number;
  done: () => void;
}

/** Rows that are being taken away: they fade while the ones behind them move up. */
export class Removals {
  private list: Removal[] = [];

  add(index: number, slide: number, done: () => void): void {
    this.list.push({ index, part: 0, slide, done });
  }

  /** From 0 to 1. */
  gone(index: number): number {
    return this.list.find((one) => one.index === index)?.part ?? 0;
  }

  /** True as long as there is more to do. */
  step(dt: number, recycler: Recycler): boolean {
    for (const one of [...this.list]) {
      const row = recycler.rows.get(one.index)?.node;
      const next = row ? Math.min(1, one.part + dt / SECONDS) : 1;
      if (row) {
        row.x += one.slide * (next - one.part);
        row.opacity = 255 * (1 - next);
      }
      one.part = next;
      if (next < 1) continue;
      if (row) {
        row.x -= one.slide;
        row.opacity = 255;
      }
      this.list.splice(this.list.indexOf(one), 1);
      for (const other of this.list) if (other.index > one.index) other.index--;
      recycler.remove(one.index);
      one.done();
    }
    return this.list.length > 0;
  }
}
