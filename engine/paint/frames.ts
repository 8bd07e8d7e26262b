import { stage } from "../core/stage";
import { elapsedMs } from "../portable";
import type { Painter } from "./painter";

/** A game that slept goes on where it was, rather than catching up. In seconds. */
const LONGEST_FRAME = 0.25;

/** Moves the stage on and paints it, as often as the screen can show it. */
export function runFrames(painter: Painter): void {
  let last: number | null = null;
  // Not every host tells the time.
  const frame = (now = elapsedMs()) => {
    requestAnimationFrame(frame);
    const seconds = Math.min(Math.max(now - (last ?? now), 0) / 1000, LONGEST_FRAME);
    last = now;
    stage.frame(seconds);
    if (stage.scene) painter.paint();
  };
  requestAnimationFrame(frame);
}
