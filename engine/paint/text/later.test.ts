/*
 * Checks that texts off the screen get their first drawing in small portions, while those in sight
 * need not wait for a turn.
 */
import { expect, test } from "vitest";
import { Node, stage } from "engine";
import { Mark } from "../../core/marks";
import { isDue } from "./later";

/** Ends a frame and paints as the painter does: answers the names of the marked texts that may be drawn. */
function nextFrame(texts: Node[]): string[] {
  // The frame's end hands out turns by marking nodes, so marks are read only afterwards.
  stage.frame(1 / 60);
  const marked = texts.filter(({ marks }) => marks & Mark.content);
  for (const text of marked) text.marks = 0;
  return marked.filter(isDue).map(({ name }) => name);
}

test("texts off the screen are drawn two a frame, and at once when they scroll into sight", () => {
  stage.fit({ width: 375, height: 667 }, { width: 750, height: 1334 }, true, false);
  const page = new Node("page");
  stage.run(page);
  const texts = [600, -300, -600, -900, -1200, -3000].map((y) => {
    const text = new Node(String(y));
    page.append(text);
    text.resize(200, 40);
    text.worldPosition = { x: 375, y };
    text.mark(Mark.content);
    return text;
  });
  expect(nextFrame(texts)).toEqual(["600"]);
  page.y += 3600;
  // The move brings -3000 to 600, in sight; -300 and -600 lie beyond the top and use up the
  // frame's two turns.
  expect(nextFrame(texts)).toEqual(["-300", "-600", "-3000"]);
  expect(nextFrame(texts)).toEqual(["-900", "-1200"]);
  expect(nextFrame(texts)).toEqual([]);
});
