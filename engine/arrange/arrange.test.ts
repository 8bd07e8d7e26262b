/*
 * Checks widgets and layouts on real nodes by the positions they end up with. Some cases go
 * through a stage frame, others call `arrange` directly on nodes outside the scene.
 */
import { expect, test } from "vitest";
import { Canvas, Layout, Node, stage, Widget } from "engine";

function box(width: number, height: number, parent?: Node): Node {
  const node = new Node();
  node.resize(width, height);
  parent?.append(node);
  return node;
}

test("a widget follows its parent through a change of the window", () => {
  const scene = new Node();
  const canvas = scene;
  canvas.add(Canvas);
  const bar = box(10, 80, canvas);
  Object.assign(bar.add(Widget), { left: 20, right: 30, top: 0 });
  stage.run(scene);
  stage.resizeHost({ width: 375, height: 800 });
  stage.frame(0.1);
  // A window of 375 by 800 shows the design width of 750 at half size, so 1600 units fit its
  // height. The bar then gets 750 - 20 - 30 = 700 as its width and 1600 - 80 = 1520 as its lower
  // edge.
  expect(canvas.size).toEqual({ width: 750, height: 1600 });
  expect(bar.worldBox).toEqual({ x: 20, y: 1520, width: 700, height: 80 });
});

test("a widget goes with its node to another parent, and leaves it alone while disabled", () => {
  const [low, high] = [box(100, 100, stage.root), box(100, 200, stage.root)];
  const bar = box(10, 10);
  const widget = Object.assign(bar.add(Widget), { top: 0 });
  low.append(bar);
  // Placed as soon as it is appended, without a frame: half of 100 less half of 10.
  expect(bar.y).toBe(45);
  high.append(bar);
  stage.frame(0);
  expect(bar.y).toBe(95);
  // An enabled widget would now move the bar to 195.
  high.height = 400;
  widget.enabled = false;
  bar.y = 7;
  stage.frame(0);
  expect(bar.y).toBe(7);
  low.destroy();
  high.destroy();
});

test("a grid fits its height to the rows, and a hidden child leaves its place", () => {
  const grid = box(100, 0);
  grid.anchor(0, 1);
  const cells = [1, 2, 3, 4].map(() => box(45, 20, grid));
  const layout = Object.assign(grid.add(Layout), {
    kind: "grid",
    gapX: 10,
    gapY: 5,
    top: 3,
    fitContent: true,
  });
  layout.arrange();
  // Two cells of 45 and a gap of 10 just fill the width, so there are two rows: 3 + 20 + 5 + 20.
  expect(grid.height).toBe(48);
  expect([cells[3]!.x, cells[3]!.y]).toEqual([77.5, -38]);
  cells[0]!.active = false;
  layout.arrange();
  expect([cells[3]!.x, cells[3]!.y]).toEqual([22.5, -38]);
  // Moves this cell to the end of the drawing order, and so into the last row by itself.
  cells[1]!.zIndex = 1;
  cells[2]!.scale = 0.5;
  layout.arrange();
  expect(cells.slice(1).map((cell) => cell.x)).toEqual([22.5, 22.5, 77.5]);
  layout.centred = true;
  layout.arrange();
  // Only the lone cell moves, to 27.5 + 22.5; the full row has no room to spare.
  expect(cells.slice(1).map((cell) => cell.x)).toEqual([50, 22.5, 77.5]);
});
