import { Node, Sprite, stage } from "engine";
import type { Painter } from "engine/web/painter/painter";
import { drawPicture } from "../gallery/pictures";
import type { Figure } from "./measure";

const CALLS = 20_000;

/** A frame in which nothing happens must not know how many nodes there are. */
export function stillScenes(painter: Painter): Figure {
  const frame = drawPicture();
  const frameTime = (count: number) => {
    const scene = new Node("still");
    for (let i = 0; i < count; i++) {
      const node = new Node();
      node.place((i * 37) % 750, (i * 91) % 1334);
      node.add(Sprite).frame = frame;
      scene.append(node);
    }
    stage.run(scene);
    const step = () => {
      stage.frame(1 / 60);
      painter.paint();
    };
    for (let i = 0; i < CALLS; i++) step();
    const start = performance.now();
    for (let i = 0; i < CALLS; i++) step();
    return ((performance.now() - start) / CALLS) * 1000;
  };
  frameTime(20);
  const [few, many] = [frameTime(20), frameTime(2000)];
  return {
    name: "Still scene of 2,000 nodes, against 20",
    value: `${many.toFixed(2)} µs a frame, ${few.toFixed(2)} µs`,
    goal: "the same",
  };
}
