import { vi } from "vitest";
import { stage } from "./core/stage";

/** Frames in a test come at this pace. */
const FRAME_MS = 1000 / 60;

/**
 * Lets time pass for everything at once: frames, timers, tweens, plain timers and promises. Call
 * `vi.useFakeTimers()` first.
 */
export async function advance(ms: number): Promise<void> {
  for (let left = ms; left > 1e-6; left -= FRAME_MS) {
    const step = Math.min(left, FRAME_MS);
    await vi.advanceTimersByTimeAsync(step);
    stage.frame(step / 1000);
  }
  await vi.advanceTimersByTimeAsync(0);
}
