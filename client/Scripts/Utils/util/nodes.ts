import {
  copyNode,
  DESIGN,
  stage,
  tween,
  type Component,
  type ComponentClass,
  type Easing,
  type Node,
  type Point,
} from "engine";

/** Host screen pixels to design units and back. */
export const Unit = {
  toRpx: (px: number) => px / (stage.host.width / DESIGN.width),
  toPx: (v: number) => v * (stage.host.width / DESIGN.width),
};

export function getChildComponent<T extends Component>(
  node: Node | null | undefined,
  childName: string,
  type: ComponentClass<T>,
): T | null {
  return node?.valid ? (node.find(childName)?.get(type) ?? null) : null;
}

/** Appends new children until there are `count`; a node that is gone takes none. */
export function fillUp(node: Node, count: number, create: () => Node): void {
  for (let missing = count - node.children.length; missing > 0; missing--) node.append(create());
}

/** Shows `count` children, copies of the first where there are too few. */
export function initTransformChilds(node: Node, count: number): void {
  const first = node.children[0];
  if (!first) return;
  fillUp(node, count, () => copyNode(first));
  showChilds(node, count);
}

/** Shows one child of the list for each item, and has `draw` fill the child's `Row` component. */
export function showRows<Row extends Component, Item>(
  list: Node,
  type: ComponentClass<Row>,
  items: readonly Item[] = [],
  draw: (row: Row, item: Item, index: number) => unknown,
): void {
  if (!list.valid) return;
  initTransformChilds(list, items.length);
  for (const [index, item] of items.entries()) draw(list.children[index]!.first(type)!, item, index);
}

export function showChilds(node: Node, count: number): void {
  for (const [index, child] of [...node.children].entries()) child.active = index < count;
}

export function getWorldPosition(node: Node | null | undefined): Point {
  return node?.valid ? node.worldPosition : { x: 0, y: 0 };
}

export function convertWorldPosToNodeSpace(node: Node | null, worldPos: Point | null): Point | undefined {
  if (!node?.valid || !worldPos) return undefined;
  return node.parent ? node.parent.toLocal(worldPos) : worldPos;
}

export function setWorldPosition(node: Node | null, worldPos: Point | null): void {
  const local = convertWorldPosToNodeSpace(node, worldPos);
  if (local) node!.place(local.x, local.y);
}

/** The node stays where it is on screen. */
export function changeParent(node: Node | null, parent: Node | null): void {
  if (node?.valid && parent?.valid) parent.adopt(node);
}

export function traverseNode(node: Node | null, fn: (node: Node) => void): void {
  if (node?.valid) node.walk(fn);
}

/** A movement to a place on screen, not yet started. */
export function tweenToWorldPos(node: Node, worldPos: Point, seconds: number, easing?: Easing) {
  const from = node.worldPosition;
  const to = { x: node.x + worldPos.x - from.x, y: node.y + worldPos.y - from.y };
  return tween(node).to(seconds, to, easing ? { easing } : {});
}

/** The middle between two points, moved sideways. */
export function getPerpendicularOffsetPoint(a: Point, b: Point, offset = 0): Point {
  const middle = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
  const length = Math.hypot(b.x - a.x, b.y - a.y);
  if (!offset || !length) return middle;
  return { x: middle.x - ((b.y - a.y) / length) * offset, y: middle.y + ((b.x - a.x) / length) * offset };
}
