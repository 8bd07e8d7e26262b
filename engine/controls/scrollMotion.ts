import { clamp, type Point } from "../core/geometry";
import { elapsedMs } from "../portable";

/** Seconds in which a fling loses two thirds of its speed. */
const GLIDE = 0.5;
/** How hard an edge pulls back what went beyond it; the way back takes about half a second. */
const PULL = 11;
/** Slower than this, in units a second, is at rest. */
const REST = 12;
/** How much of the finger's way the content follows beyond an edge, at first. */
const GIVE = 0.55;

/** One direction of a scrolled content: its offset and its speed. */
export interface Run {
  at: number;
  speed: number;
}

/** Where the content stands beyond an edge when the finger has pulled it `way` in a window of this length. */
export function stretched(way: number, length: number): number {
  return Math.sign(way) * length * (1 - 1 / ((Math.abs(way) * GIVE) / length + 1));
}

/** The inverse of `stretched`: how far the finger has pulled when the content is `beyond` an edge. */
export function pulled(beyond: number, length: number): number {
  const part = Math.min(Math.abs(beyond) / length, 0.95);
  return (Math.sign(beyond) * (length / GIVE) * part) / (1 - part);
}

/** The offset after a drag: it follows the finger between 0 and `end`, and with growing resistance outside. */
export function dragged(at: number, way: number, end: number, length: number): number {
  const edge = clamp(at, 0, end);
  const wanted = edge + pulled(at - edge, length) + way;
  const nextEdge = clamp(wanted, 0, end);
  return nextEdge + stretched(wanted - nextEdge, length);
}

/** The motion after `dt` seconds without a finger: it slows down, and springs back from beyond an edge. */
export function coast({ at, speed }: Run, end: number, length: number, dt: number): Run {
  const edge = clamp(at, 0, end);
  if (at !== edge) return spring(edge, at - edge, speed, dt);
  const slower = speed * Math.exp(-dt / GLIDE);
  const next = at + (speed - slower) * GLIDE;
  const nextEdge = clamp(next, 0, end);
  // However fast it comes, it overshoots by no more than about a quarter of the window.
  const most = length * PULL * 0.7;
  if (next !== nextEdge) return spring(nextEdge, 0, clamp(speed, -most, most), dt);
  return { at: next, speed: Math.abs(slower) < REST ? 0 : slower };
}

/** A critically damped spring, independent of the frame rate. */
function spring(edge: number, beyond: number, speed: number, dt: number): Run {
  const push = speed + PULL * beyond;
  const decay = Math.exp(-PULL * dt);
  const next = (beyond + push * dt) * decay;
  const nextSpeed = (speed - PULL * push * dt) * decay;
  const rests = Math.abs(next) < 0.5 && Math.abs(nextSpeed) < REST;
  return rests ? { at: edge, speed: 0 } : { at: edge + next, speed: nextSpeed };
}

interface Sample extends Point {
  time: number;
}

/** Remembers the last tenth of a second of a finger's way, to tell how fast it left the screen. */
export class Track {
  private samples: Sample[] = [{ x: 0, y: 0, time: elapsedMs() }];
  private at: Point = { x: 0, y: 0 };

  add(way: Point): void {
    this.at = { x: this.at.x + way.x, y: this.at.y + way.y };
    this.samples.push({ ...this.at, time: elapsedMs() });
    this.forget();
  }

  /** In units a second. */
  speed(): Point {
    this.forget();
    const first = this.samples[0]!;
    const seconds = Math.max(elapsedMs() - first.time, 16) / 1000;
    return { x: (this.at.x - first.x) / seconds, y: (this.at.y - first.y) / seconds };
  }

  /** Drops samples older than 100 ms but keeps one of them, since a slow page delivers few. */
  private forget(): void {
    const since = elapsedMs() - 100;
    while (this.samples[1] && this.samples[1].time < since) this.samples.shift();
  }
}
