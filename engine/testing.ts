import { vi } from "vitest";
import { stage } from "./core/stage";
import { installHost } from "./host";
import { plainHost } from "./plainHost";

installHost(plainHost);

/** For `vi.waitFor` and `vi.waitUntil`, whose own limit of one second is too short for a busy machine. */
export const patiently = { timeout: 60_000 };

/** Frames in a test come at this pace. */
const FRAME_MS = 1000 / 60;

/**
 * Lets time pass for everything at once: frames, timers, tweens, plain timers and promises. Call
 * `vi.useFakeTimers()` first.
 */
export async function advance(ms: number): Promise<void> {
  // Fake timers count whole milliseconds: what a frame is short of, a later one makes up for.
  for (let passed = 0; passed < ms;) {
    const next = Math.min(passed + FRAME_MS, ms);
    await vi.advanceTimersByTimeAsync(Math.floor(next + 1e-6) - Math.floor(passed + 1e-6));
    stage.frame((next - passed) / 1000);
    passed = next;
  }
  await vi.advanceTimersByTimeAsync(0);
}
