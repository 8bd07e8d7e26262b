import { clamp } from "../core/geometry";
import { EPSILON } from "./keys";

/** Something that happens at a time of an animation. */
export type Mark = readonly [time: number, ...what: unknown[]];

/** An animation's current time, and the marks that it passes. It can also run backwards. */
export class Playhead<M extends Mark> {
  time: number;
  over = false;
  /** Times that it has come to its end. */
  rounds = 0;
  /** Marks at exactly the current time have not been reported yet. */
  private fresh = true;

  constructor(
    private readonly duration: number,
    private readonly loop: boolean,
    private readonly marks: readonly M[],
    backwards = false,
  ) {
    this.time = backwards ? duration : 0;
  }

  /** Answers the marks that it passes, in their order; a long step may pass them several times. */
  advance(dt: number): M[] {
    const passed: M[] = [];
    const ahead = dt >= 0;
    const end = ahead ? this.duration : 0;
    let left = dt;
    while (!this.over) {
      const from = this.time;
      this.time = clamp(from + left, 0, this.duration);
      left -= this.time - from;
      passed.push(...this.between(from, this.time, ahead));
      this.fresh = false;
      if (Math.abs(end - this.time) > EPSILON) break;
      this.time = end;
      this.rounds++;
      if (!this.loop) this.over = true;
      else this.time = this.duration - end;
      this.fresh = this.loop;
      if (Math.abs(left) < EPSILON || this.duration < EPSILON) break;
    }
    return passed;
  }

  private between(from: number, to: number, ahead: boolean): M[] {
    const passed = this.marks.filter(([at]) => {
      if (this.fresh && Math.abs(at - from) <= EPSILON) return true;
      return ahead ? at > from + EPSILON && at <= to + EPSILON : at < from - EPSILON && at >= to - EPSILON;
    });
    return passed.toSorted((a, b) => (ahead ? a[0] - b[0] : b[0] - a[0]));
  }
}
