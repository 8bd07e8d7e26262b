import { distance, type Node, type Point } from "engine";

/** From this length on a line has its full width. */
const [FULL_LENGTH, FULL_WIDTH] = [672, 100];

/** Lays a node whose picture points upwards from one point of its parent to another. */
export function stretchLine(line: Node, from: Point, to: Point): void {
  const length = distance(from, to);
  line.place(from.x, from.y);
  line.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI - 90;
  line.resize(Math.min(length / FULL_LENGTH, 1) * FULL_WIDTH, length);
}
