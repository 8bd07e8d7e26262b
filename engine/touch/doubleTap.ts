import type { Point } from "../core/geometry";
import type { Node } from "../core/node";
import { stage } from "../core/stage";
import { listenersAt } from "./find";

/** Presses this close in time, in ms, and place, in world units, are one double tap. */
const [TIME, DISTANCE] = [300, 40];

let latest: { time: number; point: Point; target: Node | undefined } | null = null;

/**
 * Whether a press is the second of a double tap and something else has come up under it meanwhile: it was meant
 * for what the first one hit, not for a button of the page that this has opened.
 */
export function isStray(time: number, point: Point): boolean {
  const target = listenersAt(stage.root, point)[0];
  if (
    latest &&
    latest.target !== target &&
    time - latest.time < TIME &&
    Math.hypot(point.x - latest.point.x, point.y - latest.point.y) < DISTANCE
  ) {
    return true;
  }
  latest = { time, point, target };
  return false;
}
