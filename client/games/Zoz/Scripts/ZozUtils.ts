import { NodePool, SpriteFrame, stopTweens } from "engine";
import type { Component, Node, Point, Prefab, Skeleton, Sprite } from "engine";
import { AssetsHandler } from "client/Scripts/AssetsManager/AssetsHandler";
import { AssetUtil } from "client/Scripts/Utils/AssetUtil";

const BUNDLE = "Zoz";

export const ORIGIN: Point = { x: 0, y: 0 };

/** Keeps every picture of the folder in memory as long as the holder. */
export async function loadDir(folder: string, holder: Node): Promise<void> {
  const paths = (await AssetsHandler.loadSubpackage(BUNDLE)).list(folder, SpriteFrame);
  await Promise.all(paths.map((path) => AssetsHandler.loadAssets(BUNDLE, path, SpriteFrame, holder)));
}

/** A new copy of a prefab under that parent; null when it does not load, or the parent is gone by then. */
export async function spawn(path: string, parent: Node): Promise<Node | null> {
  const prefab = await AssetsHandler.loadPrefab(BUNDLE, path, parent);
  if (!prefab || !parent.valid) return null;
  const node = prefab.create();
  parent.append(node);
  return node;
}

/** The picture asked for last wins. Without a path the sprite is empty. */
export async function setSpriteLocalUrl(sprite: Sprite, path: string | undefined): Promise<void> {
  if (path) return await AssetUtil.setSpriteFrame(sprite, path, BUNDLE);
  AssetUtil.dropPicture(sprite);
  sprite.frame = null;
}

/** Shows the skeleton for one animation. False when another one, or `clear`, came between. */
export async function playOnce(skeleton: Skeleton, name: string, speed = 1): Promise<boolean> {
  const ended = playAndStay(skeleton, name, speed);
  if (!(await ended)) return false;
  skeleton.node.active = false;
  return true;
}

/** Shows the skeleton, which rests on the animation's last frame. */
export function playAndStay(skeleton: Skeleton, name: string, speed = 1): Promise<boolean> {
  const ended = skeleton.play(name);
  skeleton.speed = speed;
  skeleton.node.active = true;
  skeleton.show();
  return ended;
}

export function putAway(skeleton: Skeleton): void {
  skeleton.clear();
  skeleton.node.active = false;
}

export type Curve = [first: Point, second: Point, end: Point];

/** Bulges to the left of the way, or to the right. Two that run against each other make a circle. */
export function arc(from: Point, to: Point, side: "left" | "right" = "left"): Curve {
  const turn = side === "left" ? 0.5 : -0.5;
  const middle = midpoint(from, to);
  return [from, { x: middle.x - (to.y - from.y) * turn, y: middle.y + (to.x - from.x) * turn }, to];
}

export function midpoint(one: Point, other: Point): Point {
  return { x: (one.x + other.x) / 2, y: (one.y + other.y) / 2 };
}

/** Copies of one prefab, which last as long as their owner. */
export class Pool<T extends Component> {
  private readonly nodePool = new NodePool();

  constructor(
    private readonly template: Prefab<T>,
    count: number,
    owner: Component,
  ) {
    for (let made = 0; made < count; made++) this.nodePool.put(template.create());
    owner.atEnd(() => this.nodePool.clear());
  }

  /** Upright and opaque, at that place of the parent. */
  take(parent: Node, { x, y } = ORIGIN): T {
    const node = this.nodePool.get() ?? this.template.create();
    Object.assign(node, { x, y, scale: 1, angle: 0, opacity: 255 });
    parent.append(node);
    return node.get(this.template.type)!;
  }

  putNode(node: Node): void {
    stopTweens(node);
    this.nodePool.put(node);
  }

  putChildren(...parents: Node[]): void {
    for (const node of parents.flatMap(({ children }) => children)) this.putNode(node);
  }
}
