import { Node, Sprite, stage } from "engine";
import type { Painter } from "engine/paint/painter";
import { drawPicture } from "../painter/pictures";
import { timeOf, type Figure } from "./measure";

const FRAMES = 5000;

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
    const frames = () => {
      for (let i = 0; i < FRAMES; i++) {
        stage.frame(1 / 60);
        painter.paint();
      }
    };
    return (timeOf(frames, 20) / FRAMES) * 1000;
  };
  // In turn, since whatever else goes on in the browser takes its time too.
  const rounds = [1, 2, 3, 4].map(() => [frameTime(20), frameTime(2000)] as const);
  const few = Math.min(...rounds.map(([time]) => time));
  const many = Math.min(...rounds.map(([, time]) => time));
  return {
    name: "Still scene of 2,000 nodes, against 20",
    value: `${many.toFixed(2)} µs a frame, ${few.toFixed(2)} µs`,
    goal: "the same",
    // Walking a hundred times as many nodes would show far beyond this noise.
    holds: many < few * 2,
  };
}
