import type { Point, Size } from "engine";

const RING_STEP = 280;
/** The arc that one star takes on its ring. */
const STAR_SIZE = 300;
/** Each ring is so much thinner than the one inside it. */
const THINNING = 0.85;
const MARGIN = 400;
const LEAST_AREA = { width: 5000, height: 2000 };

/** Places for up to `count` stars: the middle, then ring after ring. The rings hold 234; any more get no place. */
export function layoutStars(count: number): Point[] {
  const places: Point[] = count ? [{ x: 0, y: 0 }] : [];
  for (let ring = 1; ; ring++) {
    const radius = RING_STEP * ring;
    const room = Math.floor(Math.floor((2 * Math.PI * radius) / STAR_SIZE) * THINNING ** (ring - 1));
    const taken = Math.min(room, count - places.length);
    if (!taken) return places;
    for (let at = 0; at < taken; at++) {
      const angle = (2 * Math.PI * at) / taken + ((ring - 1) * Math.PI) / 4;
      places.push({ x: radius * Math.cos(angle), y: radius * Math.sin(angle) });
    }
  }
}

export function calculateStarAreaBounds(places: readonly Point[]): Size {
  const span = (axis: "x" | "y") => {
    const values = places.map((place) => place[axis]);
    return Math.max(0, ...values) - Math.min(0, ...values) + MARGIN;
  };
  return { width: Math.max(span("x"), LEAST_AREA.width), height: Math.max(span("y"), LEAST_AREA.height) };
}
