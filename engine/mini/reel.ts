import { elapsedMs } from "../portable";
import type { VideoFrame } from "./runtime";

/** Of all reels together: a second of a full-size avatar. */
const MOST_BYTES = 64 * 2 ** 20;
let keptBytes = 0;

/**
 * Keeps the frames of one pass through a video, and then gives them out in a loop at the video's pace. Of a video for which
 * there is no room it keeps nothing: that one is decoded anew for each pass.
 */
export class Reel {
  durationMs = 0;
  private frames: Uint8Array[] = [];
  private isTooLarge = false;
  private startedAt: number | null = null;
  private shown = -1;

  get isRunning(): boolean {
    return this.startedAt !== null;
  }

  /** Copies the pixels, since the decoder reuses its memory. */
  add({ data }: VideoFrame): void {
    this.isTooLarge ||= keptBytes + data.byteLength > MOST_BYTES;
    if (this.isTooLarge) return this.drop();
    this.frames.push(new Uint8Array(data).slice());
    keptBytes += data.byteLength;
  }

  /** Does nothing without frames or without a known length. */
  run(): void {
    if (this.frames.length && this.durationMs > 0) this.startedAt = elapsedMs();
  }

  /** The pixels that are due now; undefined while they are the ones given last. */
  next(): Uint8Array | undefined {
    if (this.startedAt === null) return undefined;
    const progress = ((elapsedMs() - this.startedAt) % this.durationMs) / this.durationMs;
    const index = Math.floor(progress * this.frames.length);
    if (index === this.shown) return undefined;
    this.shown = index;
    return this.frames[index];
  }

  clear(): void {
    this.drop();
    this.startedAt = null;
    this.shown = -1;
  }

  private drop(): void {
    for (const { byteLength } of this.frames.splice(0)) keptBytes -= byteLength;
  }
}
