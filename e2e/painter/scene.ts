/*
 * Lays out a page of small cells, gives each something different to paint, and runs it as a scene
 * on the page's canvas. `show` makes a cell and hands it to a callback, which mostly equips it
 * through `sprite` and `child` with one shared picture. The test finds cells by name, so a name
 * here and in its table must agree, while the place in the grid may change. The cropped cell is
 * made after the game has started, and the client is marked ready after a frame of the whole
 * scene. `splitOnce` stays on the page as a global for the test to call.
 */
import {
  Canvas,
  cropPicture,
  loadRemote,
  SpriteFrame,
  Graphics,
  Grey,
  Label,
  Mask,
  Node,
  Pieces,
  ScrollView,
  SplitSprite,
  Sprite,
  stage,
  type Piece,
} from "engine";
import { textureOf } from "engine/paint/textures";
import { Texture } from "pixi.js";
import { exposeClient, type Client } from "engine/web/debug";
import { startGame } from "engine/web/boot";
import { drawPicture } from "./pictures";

// Everything that the painter can draw, a cell each: `painter.test.ts` looks at the pixels.
const picture = drawPicture();
const panel = drawPicture({ border: 20 });
const scene = new Node("Canvas");
scene.add(Canvas);
const COLUMNS = 5;
let count = 0;

/** One cell of the page. */
function show(name: string, fill: (node: Node) => void, size = 100): Node {
  const node = new Node(name);
  node.place(-300 + (count % COLUMNS) * 150, 590 - Math.floor(count / COLUMNS) * 150);
  node.resize(size, size);
  scene.append(node);
  fill(node);
  count++;
  return node;
}

/**
 * The values are assigned after the shared picture, so a `frame` among them replaces it. Answers
 * the node and not the sprite, which lets calls be chained.
 */
function sprite(parent: Node, values: Partial<Sprite> = {}): Node {
  const own = parent.add(Sprite);
  own.frame = picture;
  Object.assign(own, values);
  return parent;
}

function child(parent: Node, x: number, y: number, size: number, name = ""): Node {
  const node = new Node(name);
  node.place(x, y);
  node.resize(size, size);
  parent.append(node);
  return node;
}

/** A letter that covers the middle of its cell in any typeface. */
const square = { text: "█", fontSize: 100, lineHeight: 100 };

/** The right half of the picture, by way of a file. */
async function webCrop(): Promise<SpriteFrame> {
  const { width, height } = picture.size;
  const file = await cropPicture(picture, { x: width / 2, y: 0, width: width / 2, height }, picture.size);
  return loadRemote(URL.createObjectURL(new Blob([file])), SpriteFrame);
}

show("simple", (node) => sprite(node));
// Many graphics cards take no texture side above 16384. The picture must still look like the
// simple one at the same two samples.
show("screenshot", (node) => sprite(node, { frame: drawPicture({ height: 20000 }) }));
show("sliced", (node) => sprite(node, { frame: panel, kind: "sliced" })).resize(140, 60);
show("tiled", (node) => sprite(node, { kind: "tiled" }));
show("wide", (node) => sprite(node, { kind: "filled", fillRange: 0.6 }));
// The fill counts from the bottom: it starts halfway up and covers the upper half, so 0.3 down is
// red and 0.7 down is bare.
show("high", (node) => sprite(node, { kind: "filled", fill: "vertical", fillStart: 0.5, fillRange: 0.5 }));
// Starts at the top, a quarter turn from the right, and runs clockwise for 0.7 of a circle. The
// upper left stays bare, where the sample at (0.3, 0.3) looks.
show("round", (node) => sprite(node, { kind: "filled", fill: "radial", fillStart: 0.25, fillRange: -0.7 }));
show("corner", (node) =>
  sprite(node, { kind: "filled", fill: "radial", fillCenter: { x: 0, y: 0 }, fillRange: 0.125 }),
);
show("tint", (node) => (sprite(node).color = 0xff8080));
show("gradient", (node) => sprite(node, { topColor: 0xffffff, bottomColor: 0x404040 }));
show("band", (node) => sprite(node, { bandAt: 0.5 }));
show("flip60", (node) => sprite(node, { turn: 60, face: panel }));
show("flip150", (node) => sprite(node, { turn: 150, face: panel }));
show("grey", (node) => {
  sprite(node).add(Grey).subtree = false;
  sprite(child(node, 40, -40, 40));
});
show("greyBranch", (node) => {
  sprite(node).add(Grey);
  sprite(child(node, 40, -40, 40));
  // Shows that the grey of a parent also reaches a drawing below it: full red turns into 4c, which
  // is 76, or about 0.3 of 255.
  const drawing = child(node, -40, -40, 40).add(Graphics);
  drawing.fillColor = 0xff0000;
  drawing.circle(0, 0, 20).fill();
});
show("faded", (node) => {
  // 128 of 255 is about half: the red channel of e5, 229, over the page's 255 gives 242, the f2
  // that the test expects.
  sprite(node).opacity = 128;
  sprite(child(node, 40, -40, 40)).opacity = 128;
});
show("turned", (node) => (sprite(node).angle = 30));
show("mirrored", (node) => sprite(node).stretch(-1, 0.7));
show("order", (node) => {
  const above = sprite(child(node, -15, 15, 60, "above"));
  // The tint multiplies each channel: e5 times 80 over ff is 73, and 48 becomes 24, while the blue
  // of 4d stays.
  above.color = 0x8080ff;
  // Lifts this node over its sibling, although that one is added later.
  above.zIndex = 1;
  sprite(child(node, 15, -15, 60));
});
show("box", (node) => {
  node.add(Mask);
  sprite(child(node, 30, 30, 100)).angle = 45;
});
show("ellipse", (node) => {
  node.add(Mask).shape = "ellipse";
  sprite(child(node, 0, 0, 110));
}).resize(110, 80);
show("unfilled", (node) => {
  // The mask gives the picture a draw call of its own, which has nothing to draw.
  node.add(Mask).shape = "ellipse";
  sprite(child(node, 0, 0, 100), { kind: "filled", fill: "radial", fillRange: 0 });
});
// An ellipse of 60 is cut out of a picture of 120. The sample at -0.3 across lies 18 units left of
// the node, where the picture still shows.
show("hole", (node) => {
  Object.assign(node.add(Mask), { shape: "ellipse", inverted: true });
  sprite(child(node, 0, 0, 120));
}).resize(60, 60);
show("stencil", (node) => {
  // The picture's 64 pixels sit in the middle of a raw 128, so on a node of 100 the mask covers 25
  // to 75. That is why 0.7 across is painted and 0.8 is not.
  const margins = { rawWidth: 128, rawHeight: 128, trimX: 32, trimY: 32 };
  const trimmed = new SpriteFrame("", picture.texture, { ...picture.data, ...margins });
  Object.assign(node.add(Mask), { shape: "picture", picture: trimmed });
  const drawing = child(node, 0, 0, 0).add(Graphics);
  drawing.fillColor = 0xff9f43;
  drawing.rect(-60, -60, 120, 120).fill();
});
show("nested", (node) => {
  node.add(Mask);
  // Both masks must hold at once. (0.35, 0.02) is inside the outer box, yet 45 left of and 48
  // above the middle of an ellipse with radius 50, so it stays bare.
  const inner = child(node, 30, 0, 100);
  inner.add(Mask).shape = "ellipse";
  sprite(child(inner, 0, 0, 120));
});
show("fading", (node) => {
  const list = node.add(ScrollView);
  // At 0.15 down a point is 15 units into the 50 of the fade, so it shows 0.3 of the picture: 229
  // * 0.3 + 255 * 0.7 is 247, or f7.
  list.fade = 50;
  list.content = child(node, 0, 0, 300);
  // Content of 300 in a view of 100 can scroll by 200. Halfway, the picture in the middle of the
  // content fills the view.
  list.scrollTo({ y: 100 });
  sprite(child(list.content, 0, 0, 100));
});
show("anchor", (node) => sprite(node).anchor(0, 0));
// Put together here, since the build looks after addresses in one piece.
show("missing", (node) => (node.add(Sprite).frame = ["Home", "Texture/nothing"].join("|")));
show("drawing", (node) => {
  const pen = node.add(Graphics);
  pen.fillColor = 0xfff6e0;
  pen.strokeColor = 0x5a3416;
  pen.lineWidth = 5;
  pen.roundRect(-50, -50, 100, 100, 20).fill().stroke();
  pen.fillColor = 0xff9f43;
  // Angles are degrees from the right, going up, so the wedge is the upper right quarter, and the
  // sample 10 right and 10 up of the middle falls in it.
  pen.move(0, 0).arc(0, 0, 35, 0, 90).close().fill().stroke();
  pen.lineCap = "round";
  pen.move(-35, -30).curve(-20, 0, 0, -60, 35, -30).stroke();
});
show("pieces", (node) => {
  class Pair extends Pieces {
    readonly pieces = [-20, 20].map((tx, index): Piece => {
      // A quarter turn to the left that takes (x, y) to (-y, x). The point (10, 20) in the green
      // quarter goes to (-20, 10), and `tx` of -20 moves it to (-40, 10), where the test looks.
      const matrix = { a: 0, b: 1, c: -1, d: 0, tx, ty: 0 };
      const size = { width: 60, height: 60 };
      return { frame: picture, matrix, ...size, color: 0xffffff, alpha: 1, additive: index > 0 };
    });
  }
  node.add(Pair);
});
show("split", (node) => (node.add(SplitSprite).frame = picture));
show("taperRight", (node) => sprite(node, { taper: 0.5 }));
// The sign chooses the side that narrows: at 0.18 down, 0.5 leaves the right bare and -0.5 the
// left.
show("taperLeft", (node) => sprite(node, { taper: -0.5 }));
show("filledText", (node) => Object.assign(node.add(Label), square, { fill: picture }));
show("litText", (node) => {
  // The band adds its red to the blue letter, which makes ff00ff in the middle; the samples at
  // 0.12 and 0.88 lie beyond it and stay blue.
  Object.assign(node.add(Label), square, { bandAt: 0.5, bandWidth: 0.4, bandColor: 0xff0000 });
  node.color = 0x0000ff;
});
const screen = document.querySelector("canvas")!;
exposeClient(screen);
await startGame({ canvas: screen });
const cropped = await webCrop();
show("cropped", (node) => sprite(node, { frame: cropped }));
show("later", (node) => sprite(node)).active = false;

declare global {
  /** Paints a split picture for a moment, and answers how many then watch a texture that stays. */
  var splitOnce: () => Promise<number>;
}
// The first wait lets the split picture be painted, the second lets a frame pass after its end.
// What is counted then are the listeners that outlive it, plus those that were there before.
globalThis.splitOnce = async () => {
  const node = new Node("moment");
  node.add(SplitSprite).frame = picture;
  scene.append(node);
  await stage.nextFrameEnd();
  node.destroy();
  await stage.nextFrameEnd();
  const staying = [textureOf(picture), Texture.WHITE];
  return staying.reduce((sum, { source }) => sum + source.listenerCount("change"), 0);
};

stage.run(scene);
await stage.nextFrameEnd();
// Set last, after a frame has ended, so that whoever waits for it finds the cells painted.
(globalThis as unknown as { client: Client }).client.ready = true;
