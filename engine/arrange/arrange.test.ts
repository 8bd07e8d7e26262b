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
  expect(canvas.size).toEqual({ width: 750, height: 1600 });
  expect(bar.worldBox).toEqual({ x: 20, y: 1520, width: 700, height: 80 });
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
  expect(grid.height).toBe(48);
  expect([cells[3]!.x, cells[3]!.y]).toEqual([77.5, -38]);
  cells[0]!.active = false;
  layout.arrange();
  expect([cells[3]!.x, cells[3]!.y]).toEqual([22.5, -38]);
});
