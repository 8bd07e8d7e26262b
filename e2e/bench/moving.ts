/*
 * Moves the same sprites twice, once as engine nodes and once as plain PixiJS sprites, and
 * compares the script time of a frame. Both sides share the places, the picture, the size and the
 * renderer, so the ratio shows what the engine adds.
 */
import { Node, Sprite, stage } from "engine";
import type { Painter } from "engine/paint/painter";
import { Container, Sprite as BareSprite, Texture } from "pixi.js";
import { drawPicture } from "../painter/pictures";
import { typical, nextScreen, type Figure } from "./measure";

const COUNT = 5000;
const FRAMES = 100;
/** Small, since it is the script that counts: a graphics card that is only imitated would take the time for itself. */
const SIZE = 4;

/** 5,000 moving sprites through the engine, against the same in bare PixiJS, frame by frame in turn. */
export async function movingSprites(painter: Painter): Promise<Figure> {
  const frame = drawPicture();
  // Random, but drawn once and used by both sides.
  const places = Array.from({ length: COUNT }, () => ({ x: Math.random() * 700, y: Math.random() * 1300 }));

  const scene = new Node("moving");
  const nodes = places.map(({ x, y }) => {
    const node = new Node();
    node.place(x, y);
    node.resize(SIZE, SIZE);
    node.add(Sprite).frame = frame;
    scene.append(node);
    return node;
  });
  stage.run(scene);

  const bare = new Container();
  // Made from the very canvas behind the engine's frame, so both sides draw the same image.
  const texture = Texture.from(frame.texture.image!.source as HTMLCanvasElement);
  const sprites = places.map(({ x, y }) => {
    // PixiJS places a sprite by its top left corner by default; 0.5 puts its centre there.
    const sprite = new BareSprite({ texture, anchor: 0.5, width: SIZE, height: SIZE });
    sprite.position.set(x, y);
    bare.addChild(sprite);
    return sprite;
  });

  const ours: number[] = [];
  const theirs: number[] = [];
  // The two sides alternate within each round, so that a slow spell of the machine hits both and
  // hardly changes the ratio.
  for (let at = 0; at < FRAMES; at++) {
    // Swings between -20 and 20: 0 at the start, nearly 20 at round 16. It is added to the stored
    // place, so no error builds up.
    const shift = Math.sin(at / 10) * 20;
    let start = performance.now();
    for (const [index, node] of nodes.entries()) {
      const { x, y } = places[index]!;
      node.place(x + shift, y);
    }
    stage.frame(1 / 60);
    painter.paint();
    ours.push(performance.now() - start);
    // Outside the timed part, as is the wait below: it lets one side's painting finish before the
    // other's clock starts.
    await nextScreen();

    start = performance.now();
    for (const [index, sprite] of sprites.entries()) {
      const { x, y } = places[index]!;
      sprite.position.set(x + shift, y);
    }
    // Rendered directly with the painter's renderer, past the stage and its nodes.
    painter.renderer.render(bare);
    theirs.push(performance.now() - start);
    await nextScreen();
  }
  // Takes the 5,000 bare sprites along with their container.
  bare.destroy({ children: true });
  // The goal is a ratio: 2.4 ms against 2 ms gives 1.2 and holds, 2.6 against 2 gives 1.3 and does
  // not.
  const [own, plain] = [typical(ours), typical(theirs)];
  return {
    name: "5,000 moving sprites, against bare PixiJS",
    value: `${own.toFixed(2)} ms a frame, ${plain.toFixed(2)} ms: ${(own / plain).toFixed(2)} times`,
    goal: "1.25 times",
    holds: own / plain < 1.25,
  };
}
