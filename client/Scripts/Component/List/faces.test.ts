/*
 * Checks three scrolling lists on a view of 300 by 400: which rows are drawn again, where rows
 * lie, and what scrolling and tapping do. Each test starts on a fresh scene with fake timers, so
 * time passes only through `advance`. The drawing hooks record names or indexes, and the tests
 * compare these records to tell a redraw from a row left alone.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Layout, Node, ScrollView, stage, touches } from "engine";
import { LoopList, ShowNode } from "client/Scripts/BundleScripts/LoopList/LoopList";
import { advance } from "engine/testing";
import { AbsAdapter, ListView } from "./ListView";
import { qxlistview } from "./qxlistview";

beforeEach(() => {
  vi.useFakeTimers();
  touches.cancelAll();
  stage.run(new Node("scene"));
});

function box(parent: Node | null, width: number, height: number): Node {
  const node = new Node();
  node.resize(width, height);
  parent?.append(node);
  return node;
}

/** 300 by 400, with the list still to come. */
function scroller(): Node {
  const node = box(stage.scene, 300, 400);
  // The box is centred on this point, so its lower edge lies at y = 300 - 200 = 100.
  node.place(300, 300);
  node.add(ScrollView).content = box(node, 300, 0);
  return node;
}

interface Datum {
  name: string;
  size?: { width: number; height: number };
}

test("LoopList draws only what has changed, gives elements their own room and leaves the podium alone", async () => {
  const drawn: string[] = [];
  class Row extends ShowNode<Datum> {
    initShow({ name }: Datum) {
      drawn.push(name);
    }
  }
  const row = box(null, 300, 100);
  row.add(Row);
  const node = scroller();
  const content = node.need(ScrollView).content!;
  Object.assign(content.add(Layout), { kind: "column" });
  const podium = box(content, 300, 150);
  const list = node.add(LoopList<Datum>);
  const data: Datum[] = [{ name: "a" }, { name: "b", size: { width: 300, height: 200 } }, { name: "c" }];
  list.initData(data, row, row.size);
  expect(drawn).toEqual(["a", "b", "c"]);
  // The podium takes the first 150 units, so row 0 begins at 150 and row 2 at 150 + 100 + 200 =
  // 450, as "b" brings its own height.
  expect([podium.y, list.placeOf(0), list.placeOf(2)]).toEqual([-75, 150, 450]);
  list.initData([...data], row, row.size);
  // Elements are compared by identity: the copied array above holds the same objects and draws
  // nothing, while the spread copy of "b" is a new object and is drawn again.
  list.initData([data[0]!, { ...data[1]! }], row, row.size);
  expect(drawn).toEqual(["a", "b", "c", "b"]);
  podium.height = 50;
  await advance(17);
  expect(list.placeOf(0)).toBe(50);
});

test("ListView lays out a grid, draws again with the same adapter, and scrolls by pages", async () => {
  const drawn: number[] = [];
  class Numbers extends AbsAdapter<number> {
    updateView(node: Node, index: number) {
      node.name = String(this.getItem(index));
      drawn.push(index);
    }
  }
  const node = scroller();
  const list = node.add(ListView);
  list.itemTemplate = box(null, 80, 90);
  list.column = 3;
  list.spacing = { x: 20, y: 10 };
  list.margin = { x: 10, y: 5, width: 0, height: 5 };
  const adapter = new Numbers();
  adapter.setDataSet(Array.from({ length: 100 }, (_, index) => index));
  list.setAdapter(adapter);
  const cell = list.content!.children.find(({ name }) => name === "4")!;
  // Index 4 is the second cell of the second row. From the content's left edge at -150 come the
  // margin, one cell with its gap (80 + 20) and half a cell.
  expect([cell.x, cell.y]).toEqual([-150 + 10 + 100 + 40, -(5 + 100 + 45)]);
  // 34 rows of 90, 33 gaps of 10 and margins of 5 + 5 make 3400.
  expect(list.content!.height).toBe(34 * 100);
  const shown = drawn.length;
  list.setAdapter(adapter);
  expect(drawn.length).toBe(2 * shown);
  // A page is the view's height, 400. Page 8 would begin at 3200, past the greatest offset of 3400
  // - 400 = 3000.
  expect([list.scrollToPage(1), list.scrollView!.offset.y]).toEqual([false, 400]);
  expect(list.scrollToPage(8)).toBe(true);
});

test("qxlistview stands on its lowest element and tells which one is tapped", async () => {
  const node = scroller();
  const list = node.add(qxlistview<string>);
  const tapped: string[] = [];
  list.createItemNodeCallback = () => box(null, 300, 100);
  list.updateItemDataCallback = (row, data) => (row.name = data);
  list.clickItemCallbck = (_, data) => tapped.push(data);
  const lowest = () =>
    list.content!.children.toSorted((a, b) => a.y - b.y).map((row) => [row.name, row.worldBox.y])[0];
  list.initFromBottom(["new", "b", "c", "d", "e", "old"]);
  await advance(50);
  // The view's lower edge at 100 plus the list's bottom offset of 20.
  expect(lowest()).toEqual(["new", 120]);
  list.addBottomData(["newer", "newest"]);
  await advance(1000);
  expect(lowest()).toEqual(["newest", 120]);
  touches.start(1, { x: 300, y: 130 });
  touches.end(1, { x: 300, y: 130 });
  expect(tapped).toEqual(["newest"]);
});
