/*
 * Walks through a gallery of widgets in a browser page and checks that they can be reached, answer
 * to taps and share drags properly. Most steps go through the page's real mouse, and the outcome
 * is read from the scene by small functions that run inside the page. The fling is the exception:
 * its touches are made in the page as well, so that touch and measurement fall between the same
 * frames. The tests with drags compare scroll offsets before and after.
 */
import { expect, test } from "vitest";
import type { Label, ScrollView } from "engine";
import type { Client } from "engine/web/debug";
import type { List } from "client/Scripts/Component/List/List";
import type { GamePage } from "./gamePage";
import { openPage } from "./harness";

const PAGE = "Canvas/Gallery/content";
const VIEW = `${PAGE}/view`;
const CONTENT = `${VIEW}/content`;
const LIST = `${CONTENT}/List/list`;

async function openGallery(width = 375, height = 667): Promise<GamePage> {
  const game = await openPage({ query: { gallery: "" }, size: { width, height } });
  await game.ready();
  return game;
}

function textOf(game: GamePage, path: string): Promise<string> {
  // The function is sent to the page as source and sees nothing of this module, so the path goes
  // along as an argument.
  return game.page.evaluate((path) => {
    const { client } = globalThis as unknown as { client: Client };
    return (client.find(path)!.components.find((one) => "text" in one) as Label).text;
  }, path);
}

function offsetOf(game: GamePage, path: string): Promise<{ at: number; end: number }> {
  return game.page.evaluate((path) => {
    const { client } = globalThis as unknown as { client: Client };
    const view = client.find(path)!.components.find((one) => "maxOffset" in one) as ScrollView;
    // Rounded, so that a list that has come to rest at its end compares as equal to it.
    return { at: Math.round(view.offset.y), end: Math.round(view.maxOffset.y) };
  }, path);
}

test.each([
  ["short", 375, 560],
  ["tall", 390, 844],
])("in a %s window every section can be reached, and its widgets answer", async (_, width, height) => {
  const game = await openGallery(width, height);
  const view = await game.appears(VIEW);
  for (const title of "徽章 轮播 图形 排版 列表 网格 聊天 弹幕 遮罩".split(" ")) {
    await game.tap(`${PAGE}/index/${title}`);
    const heading = await game.appears(`${CONTENT}/${title}/ribbon`);
    // The heading must lie wholly between the top of the view and the bottom of the window. The
    // title given to `expect` names the section in a failure.
    expect(heading.y, title).toBeGreaterThan(view.y);
    expect(heading.y + heading.height, title).toBeLessThan(height);
  }

  await game.tap(`${PAGE}/index/玩家`);
  await game.tap(`${CONTENT}/People/reward`);
  const coins = () => textOf(game, `${CONTENT}/People/CurrencyBar/coin/amount`);
  // The amount is asked for until it reads exactly this, as it need not be there right after the
  // tap.
  await game.until(async () => (await coins()) === "20500", "the coins to arrive");

  await game.tap(`${PAGE}/index/控件`);
  await game.tap(`${CONTENT}/Controls/toggle`);
  expect(await textOf(game, `${CONTENT}/Controls/state`)).toBe("音乐已关");

  await game.tap(`${PAGE}/index/排行`);
  await game.drag(`${CONTENT}/LoopList/list`, { x: 0, y: -180 });
  const [list, pinned] = [`${CONTENT}/LoopList/list`, `${CONTENT}/LoopList/heading`];
  // However far the list has been dragged, the heading stays at its top, to within half a pixel.
  expect((await game.appears(pinned)).y).toBeCloseTo((await game.appears(list)).y, 0);

  await game.tap(`${PAGE}/index/弹窗`);
  await game.tap(`${CONTENT}/View/choose`);
  const sheet = await game.appears("Canvas/BaseLayer/ActionSheet");
  // The sheet's lower edge meets that of the window, in the short one and in the tall one.
  expect(sheet.y + sheet.height).toBeCloseTo(height, 0);
  await game.tap("Canvas/BaseLayer/ActionSheet/OptionSlot/option");
  await game.disappears("Canvas/BaseLayer/ActionSheet");
});

test("a tap that stops a flung list presses nothing", async () => {
  const game = await openGallery();
  await game.tap(`${PAGE}/index/列表`);
  await game.appears(LIST);
  // The same tap is made twice, first on the gliding list and then on the resting one. The second
  // proves that the button works, so the unchanged count of the first is due to the fling.
  const flung = await tapRemove(game, true);
  expect(flung.glided).toBeGreaterThan(1000);
  expect(flung.glidedOn).toBe(0);
  expect(flung.count).toBe(10_000);
  expect((await tapRemove(game, false)).count).toBe(9_999);
});

/**
 * Taps a button in the middle of the list, which may have been flung right before. All of it happens inside the page,
 * since a busy machine is late with its mouse.
 */
function tapRemove(game: GamePage, fling: boolean) {
  return game.page.evaluate(
    async ({ path, fling }) => {
      const { client } = globalThis as unknown as { client: Client };
      const node = client.find(path)!;
      const list = node.components.find((one) => "numItems" in one) as List;
      const { x, y, width, height } = client.place(path)!;
      // Places are in page pixels. The pointer's id is the same throughout, so down, moves and up
      // make one gesture.
      const touch = (type: string, clientX: number, clientY: number) => {
        const at = { clientX, clientY, button: 0, pointerId: 1, isPrimary: true };
        document.querySelector("canvas")!.dispatchEvent(new PointerEvent(`pointer${type}`, at));
      };
      const { stage } = client;
      const offset = () => list.scrollView!.offset.y;

      const start = offset();
      if (fling) {
        // The finger goes up from 90% to 30% of the height, which is 240 pixels for a list 400
        // high. Nothing is awaited on the way, so it counts as very fast.
        touch("down", x + width / 2, y + height * 0.9);
        for (const part of [0.7, 0.5, 0.3]) touch("move", x + width / 2, y + height * part);
        touch("up", x + width / 2, y + height * 0.3);
        // Lets the list glide for three frames, so that the tap meets it in motion.
        for (let frames = 0; frames < 3; frames++) await stage.nextFrameEnd();
      }
      const { box, middle } = { box: node.worldBox, middle: node.worldPosition.y };
      // Rows that are not `live` are left out, as their buttons are not there to be pressed.
      const buttons = list.content!.children.filter((row) => row.live).map((row) => row.find("remove")!);
      const away = (button: { worldPosition: { y: number } }) => Math.abs(button.worldPosition.y - middle);
      // Takes the button nearest to the middle of the list. With no live row at all `reduce`
      // throws, and the test fails.
      const { worldPosition: button } = buttons.reduce((a, b) => (away(b) < away(a) ? b : a));
      // Page pixels for one unit of the scene. For a box 600 wide that is shown 300 wide this is
      // 0.5.
      const scale = width / box.width;
      // The scene's y grows upwards and the page's downwards, so the distance is taken from the
      // box's upper edge: a button 100 units below it lies 50 pixels under `y` at a scale of 0.5.
      const place = [x + (button.x - box.x) * scale, y + (box.y + box.height - button.y) * scale] as const;
      // Nothing is awaited between finding the button and touching it, so no frame can move the
      // list away in between.
      const caught = offset();
      touch("down", ...place);
      touch("up", ...place);
      // A removed row takes a quarter of a second.
      for (const end = stage.time + 1; stage.time < end;) await stage.nextFrameEnd();
      // An offset of 0 at first, 1500 at the touch and 1500 a second later gives `glided` 1500 and
      // `glidedOn` 0.
      return { glided: caught - start, glidedOn: offset() - caught, count: list.numItems };
    },
    { path: LIST, fling },
  );
}

test("a list in a page leaves the drag to the page at its edges only", async () => {
  const game = await openGallery();
  /** How far the page and the list in it have moved by a drag over the list. */
  const dragged = async (y: number) => {
    // Brings the page back to the same section before each drag, while the list keeps its own
    // offset from the last one.
    await game.tap(`${PAGE}/index/列表`);
    await game.appears(`${CONTENT}/列表`);
    const [page, list] = [await offsetOf(game, VIEW), await offsetOf(game, LIST)];
    await game.drag(LIST, { x: 0, y });
    const now = [await offsetOf(game, VIEW), await offsetOf(game, LIST)];
    // Only the direction counts: 1 when the offset has grown, as after a drag upwards, -1 when it
    // has shrunk, and 0 for what stayed put.
    return { page: Math.sign(now[0]!.at - page.at), list: Math.sign(now[1]!.at - list.at) };
  };
  // The list is still at its top and cannot follow a drag downwards, so the page moves instead.
  // The drag upwards after it belongs to the list alone.
  expect(await dragged(60)).toEqual({ page: -1, list: 0 });
  expect(await dragged(-60)).toEqual({ page: 0, list: 1 });
  await game.tap(`${CONTENT}/List/last`);
  // The next drag must not begin before the list has arrived, or it would still have room to
  // scroll.
  await game.until(async () => {
    const { at, end } = await offsetOf(game, LIST);
    return at === end;
  }, "the end of the list");
  expect(await dragged(-60)).toEqual({ page: 1, list: 0 });
  // Away from the edge, the list takes the drag again and the page rests.
  expect(await dragged(60)).toEqual({ page: 0, list: -1 });
});
