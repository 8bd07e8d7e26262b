import type { Point, Rect } from "engine";

const DICE_SIZE = 116;
const SEED_REMAINDER = 233280;

/** Where so many dice come to rest, whole inside the area. The same seed gives the same places. */
export function landingSpots(area: Rect, count: number, seed: number): Point[] {
  let link = seed;
  const along = (from: number, length: number) => {
    link = (9301 * link + 49297) % SEED_REMAINDER;
    return from + DICE_SIZE / 2 + (link / SEED_REMAINDER) * (length - DICE_SIZE);
  };
  return Array.from({ length: count }, () => ({
    x: along(area.x, area.width),
    y: along(area.y, area.height),
  }));
}
