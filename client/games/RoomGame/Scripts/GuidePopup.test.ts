/*
 * Walks through two real guides with their button, noting the page after each tap, and then opens
 * one as a reference.
 */
import { expect, test } from "vitest";
import { play } from "testing";
import type { GuidePopup } from "./GuidePopup";

test("the rules end on their last page; one that a game refers to closes from there", async () => {
  const game = await play();
  for (const [name, pages] of [
    ["RodUroGuidePopup", 4],
    ["VEzevGuidePopup", 5],
  ] as const) {
    await game.open(name);
    const { pageView } = game.component<GuidePopup>(name);
    const read = [pageView.page];
    while (game.shows("下一页")) {
      await game.tap("下一页");
      await game.advance(500);
      read.push(pageView.page);
    }
    // Four pages must read 0, 1, 2, 3: none skipped, none shown twice.
    expect(read).toEqual(Array.from({ length: pages }, (_, page) => page));
    await game.tap("我知道了");
    expect(game.top).toBe("TabRoot");
  }
  // Page 1 is not the last, yet the button must already close the guide.
  await game.open("RodUroGuidePopup", { showPageIndex: 1 });
  await game.tap("我知道了");
  expect(game.top).toBe("TabRoot");
});
