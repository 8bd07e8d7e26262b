import type { Point } from "../core/geometry";
import type { Node } from "../core/node";
import { contains } from "../core/geometry";
import { Mask } from "../draw/mask";

const names = ["touch-start", "touch-move", "touch-end", "touch-cancel", "wheel"] as const;
const open = new WeakSet<Node>();

/** Whether a node that takes touches leaves them to what lies beneath as well. */
export function letTouchesThrough(node: Node, through = true): void {
  if (through) open.add(node);
  else open.delete(node);
}

/** The nodes that listen at a point of the world, topmost first, down to the first that keeps the touch. */
export function listenersAt(root: Node, point: Point): Node[] {
  const found: Node[] = [];
  search(root, point.x, point.y, found);
  return found;
}

/** True once a node has been found that keeps the touch. The point is in the parent's coordinates. */
function search(node: Node, x: number, y: number, found: Node[]): boolean {
  if (!node.live || !node.scaleX || !node.scaleY) return false;
  // By hand instead of by matrix: a press may have to look at thousands of nodes.
  let across = x - node.x;
  let up = y - node.y;
  if (node.angle) {
    const turn = (-node.angle * Math.PI) / 180;
    const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
    [across, up] = [across * cos - up * sin, across * sin + up * cos];
  }
  across /= node.scaleX;
  up /= node.scaleY;
  if (hides(node, across, up)) return false;
  const children = node.ordered;
  for (let i = children.length - 1; i >= 0; i--) if (search(children[i]!, across, up, found)) return true;
  const left = -node.anchorX * node.width;
  const low = -node.anchorY * node.height;
  if (across < left || up < low || across > left + node.width || up > low + node.height) return false;
  if (!names.some((name) => node.hears(name) || node.captures(name))) return false;
  found.push(node);
  return !open.has(node);
}

function hides(node: Node, x: number, y: number): boolean {
  if (!node.components.length) return false;
  const mask = node.get(Mask);
  return !!mask?.running && !mask.contains({ x, y });
}

/** Whether a point of the world lies on a node, and on a part of it that no mask hides. */
export function isOn(node: Node, point: Point): boolean {
  if (!contains(node.box, node.toLocal(point))) return false;
  for (let at: Node | null = node; at; at = at.parent) {
    const local = at.toLocal(point);
    if (hides(at, local.x, local.y)) return false;
  }
  return true;
}
