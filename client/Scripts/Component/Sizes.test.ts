/*
 * Checks the components that set sizes, each on a scene run under fake timers. The flex table lays
 * out three children and reads their sizes and leading edges after one frame. The bubble test
 * changes a text, lets time pass and compares the background with it. The last test runs a canvas
 * as the scene itself and resizes the host around it.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Canvas, Label, Node, stage } from "engine";
import { advance } from "engine/testing";
import { EmitContentWidth } from "./EmitContentWidth";
import { FitScreen } from "./FitScreen";
import { Direction, FlexLayout, JustifyContent } from "./FlexLayout";
import { LabelMaxWidth } from "./LabelMaxWidth";
import { RichTextFix } from "./RichTextBg";

const { HORIZONTAL, VERTICAL } = Direction;
const { FLEX_START, FLEX_END, SPACE_BETWEEN, CENTER } = JustifyContent;

beforeEach(() => {
  vi.useFakeTimers();
  stage.run(new Node("scene"));
});

test.each([
  // direction, justifyContent, flex, sizes after, starts from the leading edge
  [HORIZONTAL, FLEX_START, [0, 1, 2], [50, 83.33, 166.67], [0, 50, 133.33]],
  [HORIZONTAL, SPACE_BETWEEN, [0, 0, 0], [50, 100, 100], [0, 75, 200]],
  [HORIZONTAL, CENTER, [0, 0, 0], [50, 100, 100], [25, 75, 175]],
  [VERTICAL, FLEX_END, [0, 0, 0], [50, 100, 100], [50, 100, 200]],
  [VERTICAL, FLEX_START, [0, -1, 1], [50, 100, 250], [0, 0, 50]],
  // One entry is missing: that child keeps its size.
  [VERTICAL, FLEX_END, [0, 0], [50, 100, 100], [50, 100, 200]],
])("flex layout %#", (direction, justifyContent, flex, sizes, starts) => {
  const node = new Node();
  const isRow = direction === HORIZONTAL;
  node.resize(300, 300);
  node.anchor(0, 1);
  // The sizes add up to 250 of 300. SPACE_BETWEEN puts 25 into each of the two gaps, CENTER 25
  // before the first child. With flex 0, 1, 2 the last two give up their own sizes and share the
  // 250 beside the first as 83.33 and 166.67. With -1 a child keeps its size but takes no room, so
  // the third starts at 50.
  for (const size of [50, 100, 100]) {
    const child = new Node();
    // Anchored at the top left like its parent, a child has its left edge at x and its top at -y.
    child.anchor(0, 1);
    child.resize(size, size);
    node.append(child);
  }
  Object.assign(node.add(FlexLayout), { direction, justifyContent, flex });
  stage.scene!.append(node);
  stage.frame(0.016);
  // The `|| 0` turns -0 into 0, which toEqual tells apart; -child.y gives -0 for a child at the
  // top.
  const round = (value: number) => Math.round(value * 100) / 100 || 0;
  expect(node.children.map((child) => round(isRow ? child.width : child.height))).toEqual(sizes);
  expect(node.children.map((child) => round(isRow ? child.x : -child.y))).toEqual(starts);
});

test("a bubble follows its text, which wraps at its greatest width", async () => {
  const bubble = new Node();
  const bg = new Node();
  const text = new Node();
  const label = text.add(Label);
  label.align = "left";
  text.add(LabelMaxWidth).maxWidth = 200;
  text.add(EmitContentWidth);
  Object.assign(bubble.add(RichTextFix), { bg, paddingTop: 10, paddingLeft: 20, paddingRight: 20 });
  bubble.append(bg);
  bubble.append(text);
  stage.scene!.append(bubble);
  await advance(50);
  label.text = "短";
  await advance(50);
  // 40 is the left and right padding together; in height only the 10 at the top is added.
  expect(bg.size).toEqual({ width: text.width + 40, height: text.height + 10 });
  const line = text.height;
  label.text = "一句很长很长很长很长很长很长很长的话";
  await advance(50);
  expect(text.width).toBe(200);
  expect(text.height).toBeGreaterThan(line);
  expect(bg.size).toEqual({ width: 240, height: text.height + 10 });
  expect(bubble.height).toBe(bg.height);
});

test("the canvas fits the width of narrow windows and the height of all others, also after a turn", () => {
  const node = new Node("Canvas");
  const canvas = node.add(Canvas);
  canvas.height = 1000;
  node.add(FitScreen);
  stage.run(node);
  const fits = (width: number, height: number) => {
    stage.resizeHost({ width, height });
    return canvas.fitWidth && !canvas.fitHeight ? "width" : "height";
  };
  // The last window is the first one turned on its side.
  expect([fits(700, 1000), fits(750, 1000), fits(800, 1000), fits(1000, 700)]).toEqual([
    "width",
    "width",
    "height",
    "height",
  ]);
  expect(node.size).toEqual(stage.size);
});
