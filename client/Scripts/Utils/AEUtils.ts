import { copyNode, distance, Node, tween, type Point } from "engine";
import { Util } from "./Util";

interface ItemsMove {
  /** In the parent's space, or a node to start from. */
  startP: Point | Node;
  endP: Point | Node;
  itemsParent: Node;
  itemsTemplate: Node;
  count: number;
  /** The radius of the ring onto which the items burst. */
  r: number;
  /** Seconds to the ring, and from there to the end. */
  t1: number;
  t2: number;
  callback?: () => void;
}

/** How far from its place on the ring an item may land. */
const SCATTER = 60;

export const AEUtils = {
  /** Copies of an item burst out and fly to a place; those that are nearest to it arrive first. */
  playItemsMoveEffect({
    startP,
    endP,
    itemsParent,
    itemsTemplate,
    count,
    r,
    t1,
    t2,
    callback,
  }: ItemsMove): void {
    const [start, end] = [startP, endP].map((at) =>
      at instanceof Node ? itemsParent.toLocal(at.worldPosition) : at,
    ) as [Point, Point];
    const step = (Math.round(360 / count) * Math.PI) / 180;
    const scattered = () => Math.random() * SCATTER;
    const ring = Array.from({ length: count }, (_, index) => ({
      x: start.x + r * Math.sin(index * step) + scattered(),
      y: start.y + r * Math.cos(index * step) + scattered(),
    })).toSorted((a, b) => distance(a, end) - distance(b, end));
    const arrived = Util.mollocCountFunc(count, () => callback?.());
    for (const [index, place] of ring.entries()) {
      const item = copyNode(itemsTemplate);
      item.active = true;
      item.place(start.x, start.y);
      itemsParent.append(item);
      tween(item)
        .to(t1, place)
        .delay(0.01 * index)
        .to(t2, { x: end.x, y: end.y })
        .call(() => {
          item.destroy();
          arrived();
        })
        .start();
    }
  },
};
