/*
 * Runs the lists on a real stage with fake timers and checks what their windows show. Each datum
 * is a row's height, and `onRow` also writes it into the row's name, so `inView` can tell from the
 * nodes alone which data are visible and where. `drawn` records the indices that were rendered and
 * `TestRow.rows` the nodes that were made, which shows whether nodes are reused. `open` starts
 * most tests: it builds a page, gives it data and sets the count.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Component, component, Node, prefab, stage, touches, Widget, wire, type Prefab } from "engine";
import { EmptyTip, ListBox, ListPanel } from "client/Common/Blocks/lists";
import { advance } from "engine/testing";
import { RowExit, type List } from "./List";
import { ScrollList } from "./ScrollList";

/**
 * Enters itself in `rows` once for each node that loads, so the length of `rows` counts nodes and
 * not data. `calls` keeps the order in which a node was given up and taken again.
 */
@component("TestRow")
class TestRow extends Component {
  static rows: TestRow[] = [];
  calls: string[] = [];
  override onLoad() {
    TestRow.rows.push(this);
  }
  unuse() {
    this.calls.push("unuse");
  }
  reuse() {
    this.calls.push("reuse");
  }
}

@component("TestPage")
class TestPage extends Component {
  list!: List;
  words!: Node;
  data: number[] = [];
  drawn: number[] = [];
  onRow(row: Node, index: number) {
    // The datum is read at the time of drawing, so a row keeps its old name and height until it is
    // drawn again.
    this.drawn.push(index);
    row.name = String(this.data[index]);
    row.height = this.data[index]!;
  }
}

const $ = wire(TestPage);
const RowPrefab = prefab(TestRow, {}, <node size={[180, 100]} />);

beforeEach(() => {
  vi.useFakeTimers();
  // A finger left down by one test would otherwise reach into the next.
  touches.cancelAll();
  TestRow.rows = [];
  stage.run(new Node("scene"));
});

/** A window of 200 by 400; the data are the heights of the rows. */
function open(data: number[], page: Prefab<TestPage> = Plain): TestPage {
  const node = page.create();
  // The window's centre comes to (300, 300) and its height runs from 100 to 500, which is where
  // the tests put their finger.
  node.place(300, 300);
  stage.scene!.append(node);
  const view = node.need(TestPage);
  view.data = data;
  // Setting the count draws at once, so the data have to be in place before it.
  view.list.numItems = data.length;
  return view;
}

const Plain = prefab(
  TestPage,
  {},
  <node>
    <ListBox size={[200, 400]} row={RowPrefab} render={$.onRow} list={$.list} />
  </node>,
);

const Panelled = prefab(
  TestPage,
  {},
  <node size={[200, 900]}>
    <ListPanel name="panel" size={[200, 800]} top={40} bottom={20}>
      <ListBox
        size={[200, 700]}
        row={RowPrefab}
        render={$.onRow}
        list={$.list}
        parts={<Widget top={10} bottom={30} />}
      />
      <EmptyTip node={$.words} picture="" text="" />
    </ListPanel>
  </node>,
);

const Chat = prefab(
  TestPage,
  {},
  <node>
    <ListBox kind={ScrollList} size={[200, 400]} row={RowPrefab} render={$.onRow} list={$.list} />
  </node>,
);

/** The rows in the window by name, from the top, with the distance of their upper edge from the window's. */
function inView({ list }: TestPage): [string, number][] {
  // `y` grows upwards, but the result counts downwards from the window's upper edge at 500: a row
  // whose box starts at 350 and is 100 high gives 50. Rows that merely touch an edge are left out,
  // and the sorting is needed because the order of the children need not be that on the screen.
  const window = list.node.worldBox;
  const top = window.y + window.height;
  return list
    .content!.children.map((row): [string, number, number] => {
      const box = row.worldBox;
      return [row.name, Math.round(top - box.y - box.height), Math.round(top - box.y)];
    })
    .filter(([, start, end]) => end > 0 && start < window.height)
    .toSorted((a, b) => a[1] - b[1])
    .map(([name, start]) => [name, start]);
}

/**
 * The name is the height, so a last row "99" that starts at 301 ends at 400. There must be a row
 * in view.
 */
function bottomOf(page: TestPage): number {
  const [name, start] = inView(page).at(-1)!;
  return Number(name) + start;
}

const numbers = (count: number) => Array.from({ length: count }, () => 100);

test("ten thousand rows need no more nodes than fit the window, and the same count draws again", async () => {
  const page = open(numbers(10_000));
  expect(page.drawn).toEqual([0, 1, 2, 3, 4]);
  page.drawn = [];
  page.list.numItems = 10_000;
  // Pages set an unchanged count to refresh their rows, so it must not be skipped as no change.
  expect(page.drawn).toEqual([0, 1, 2, 3, 4]);
  page.list.scrollTo(9_999, 2);
  await advance(3000);
  // The last row cannot reach the top: the list stops at its end, with rows 9996 to 9999 in the
  // window.
  expect(inView(page).map(([, start]) => start)).toEqual([0, 100, 200, 300]);
  expect(page.drawn.at(-1)).toBe(9999);
  expect(TestRow.rows.length).toBeLessThan(8);
});

test("a row that comes back into view shows what its data have become meanwhile", async () => {
  const page = open(numbers(20));
  const goTo = async (y: number) => {
    page.list.scrollView!.scrollTo({ y });
    await advance(50);
  };
  await goTo(50);
  // Now there is a node more than the window needs.
  page.list.node.height = 300;
  await goTo(0);
  page.drawn = [];
  await goTo(100);
  await goTo(0);
  // Rows 1 to 3 stay in view and are not drawn again. Row 0 is, although a spare node might still
  // show it, because its datum may have changed while it was away.
  expect(page.drawn).toEqual([4, 0]);

  page.data = page.data.map(() => 101);
  page.list.updateAll();
  const names = page.list.content!.children.map(({ name }) => name);
  expect(new Set(names), "nobody stays out of view who is gone").toEqual(new Set(["101"]));
});

test("rows of any height: what is in view stays there, and a jump finds its row", async () => {
  // Heights run from 60 to 149 and repeat after 90 rows (60, 97, 134, 81 and so on), so a height
  // identifies its row within a window.
  const data = Array.from({ length: 300 }, (_, index) => 60 + ((index * 37) % 90));
  const page = open(data);
  page.list.scrollTo(299, 0);
  await advance(100);
  expect(bottomOf(page)).toBe(400);
  page.list.scrollTo(150, 0);
  await advance(100);
  expect(inView(page)[0]).toEqual([String(data[150]), 0]);

  // Upwards through rows that were never measured.
  const heights = () => inView(page).map(([name, start]) => [Number(name), start] as const);
  for (let i = 0; i < 40; i++) {
    const before = heights()[0]!;
    page.list.scrollView!.scrollTo({ y: page.list.scrollView!.offset.y - 30 });
    await advance(17);
    // After 30 units upwards the row that was first must lie exactly 30 lower, even if a row
    // measured above it is longer or shorter than was assumed.
    const same = heights().find(([height, start]) => height === before[0] && start === before[1] + 30);
    expect(same, `row ${before[0]} at ${before[1]}`).toBeDefined();
    for (const [index, [height, start]] of heights().entries()) {
      // Each row ends where the next begins. The last one has no successor and is compared with
      // itself.
      expect(heights()[index + 1]?.[1] ?? start + height).toBe(start + height);
    }
  }
  page.list.scrollTo(0, 1);
  await advance(1500);
  expect(inView(page)[0]).toEqual(["60", 0]);
});

test("a row folds up, its callback takes the datum away, and the ones behind it have moved up", async () => {
  const page = open([100, 110, 120, 130, 140]);
  const start = vi.fn(() => {
    page.data.splice(1, 1);
    page.list.numItems = page.data.length;
  });
  page.list.aniDelItem(1, start, RowExit.Right);
  await advance(130);
  const [, second, third] = inView(page);
  expect(second![0]).toBe("110");
  // The third row starts at 210 before the folding and at 100 after it, so a place between 130 and
  // 180 shows it on its way.
  expect(third![1]).toBeGreaterThan(130);
  expect(third![1]).toBeLessThan(180);
  await advance(300);
  expect(start).toHaveBeenCalledOnce();
  expect(inView(page)).toEqual([
    ["100", 0],
    ["120", 100],
    ["130", 220],
    ["140", 350],
  ]);
  // Nodes are used again for other data, so an exit must leave neither transparency nor a shift
  // behind.
  const node = page.list.content!.children[0]!;
  expect([node.opacity, node.x]).toEqual([255, 0]);
});

test("a row that newer data lack needs no folding up, and the others keep their places", async () => {
  const page = open([100, 110, 120, 130]);
  const refresh = () => {
    page.data = [100, 120, 130];
    page.list.numItems = 3;
  };
  const done = vi.fn();
  page.list.aniDelItem(1, done);
  await advance(50);
  // The new data arrive in the middle of the folding and already lack the row.
  refresh();
  await advance(300);
  // Neither -1 nor 3 is a row of the three that are left. There is nothing to fold, but the
  // callback still runs, which makes three calls with the first one.
  page.list.aniDelItem(-1, done);
  page.list.aniDelItem(3, done);
  await advance(300);
  expect(done).toHaveBeenCalledTimes(3);
  expect(inView(page)).toEqual([
    ["100", 0],
    ["120", 100],
    ["130", 220],
  ]);
});

test("a sorted chat list keeps its order for rows out of view, and when rows are added", async () => {
  const page = open([120, 101, 180, 150, 110, 170, 130], Chat);
  const chat = page.list as ScrollList;
  chat.sort((a, b) => b.height - a.height);
  await advance(50);
  // 180 and 170 fill 350 units, so the 150 is the last row that reaches into the window. The other
  // four are sorted without being visible.
  expect(inView(page).map(([name]) => name)).toEqual(["180", "170", "150"]);
  page.data = [90, ...page.data, 95];
  // One row joins in front and one at the end, and the list is not sorted again: 90 stays first,
  // although it is the lowest.
  chat.insertItem(1);
  chat.pushItem(1);
  chat.scrollTo(8, 0);
  await advance(50);
  // 95, 101 and 110 take 306 of the 400 units, so the 120 shows in part.
  expect(inView(page).map(([name]) => name)).toEqual(["120", "110", "101", "95"]);
  const shown = chat.content!.children.filter((row) => chat.checkInView(row));
  expect(shown.map(({ name }) => name).toSorted()).toEqual(["101", "110", "120", "95"]);
  // For the last row this is its far end, counted from the start of the list: the longest way to
  // scroll plus the window's height.
  expect(chat.getChildHeight(chat.content!.find("95")!)).toBe(chat.getMaxContentY() + 400);
});

test("a chat's newest line stays in view in a lower window, and older lines that are read stay where they are", async () => {
  const page = open([], Chat);
  const chat = page.list as ScrollList;
  page.data = Array.from({ length: 20 }, (_, index) => 80 + index);
  chat.insertItem(20);
  // At the end of the chat the lower edge is what holds still, whether the window grows or
  // shrinks.
  for (const height of [700, 300]) {
    chat.node.height = height;
    await advance(50);
    expect([inView(page).at(-1)![0], bottomOf(page)]).toEqual(["99", height]);
  }
  // Away from the end it is the upper edge instead, so the first visible row must not move.
  chat.scrollTo(3, 0);
  await advance(50);
  const [first] = inView(page);
  chat.node.height = 200;
  await advance(50);
  expect(inView(page)[0]).toEqual(first);
});

test("older messages come in front while the finger pulls, without a jump", async () => {
  const page = open([], Chat);
  const chat = page.list as ScrollList;
  page.data = Array.from({ length: 20 }, (_, index) => 80 + index);
  chat.insertItem(20);
  await advance(50);
  expect(inView(page).at(-1)![0]).toBe("99");
  expect(bottomOf(page)).toBe(400);

  chat.scrollTo(0, 0);
  await advance(50);
  touches.start(1, { x: 300, y: 300 });
  for (let i = 1; i <= 10; i++) {
    await advance(16);
    // The finger goes down by 100 in all and pulls the first row away from the upper edge, which
    // leaves a space above it.
    touches.move(1, { x: 300, y: 300 - i * 10 });
  }
  const before = inView(page);
  expect(before[0]![1]).toBeGreaterThan(20);
  page.data.unshift(...Array.from({ length: 20 }, (_, index) => 40 + index));
  chat.insertItem(20);
  await advance(16);
  // The rows keep their exact places although 20 others now lie before them and the finger is
  // still down. The nearest new one, 40 + 19 = 59, fills the space above.
  expect(inView(page)).toEqual(expect.arrayContaining(before));
  expect(inView(page)[0]![0]).toBe("59");
  touches.end(1, { x: 300, y: 200 });
  await advance(2000);

  page.drawn = [];
  page.data.push(77);
  chat.pushItem(1);
  // 20 rows, 20 older ones and the one just pushed make 41, so 40 is the newest.
  chat.scrollTo(40);
  await advance(1000);
  expect([inView(page).at(-1)![0], bottomOf(page)]).toEqual(["77", 400]);
});

test("rows come a few in each frame, are told when they change hands, and die with their list", async () => {
  const page = Plain.create().need(TestPage);
  page.data = numbers(100);
  // Set before the count, so that the very first drawing is already spread over several frames.
  page.list.frameByFrameRenderNum = 2;
  stage.scene!.append(page.node);
  page.list.numItems = 100;
  expect(page.drawn.length).toBeLessThan(4);
  await advance(100);
  expect(page.drawn).toEqual([0, 1, 2, 3, 4]);
  page.list.scrollTo(50, 0);
  // Going from row 50 to a list of one row gives up the nodes in view and takes one back for row
  // 0.
  page.list.numItems = 1;
  expect(TestRow.rows.map(({ calls }) => calls.slice(0, 2))).toContainEqual(["unuse", "reuse"]);
  page.node.destroy();
  await advance(20);
  // `rows` also holds nodes that were given up and show nothing, and these must be destroyed with
  // the page too.
  expect(TestRow.rows.some(({ valid }) => valid)).toBe(false);
});

test("a horizontal list goes on to the right", async () => {
  const Wide = prefab(
    TestPage,
    {},
    <node>
      <ListBox
        horizontal
        size={[400, 200]}
        gap={20}
        ends={30}
        row={RowPrefab}
        render={$.onRow}
        list={$.list}
      />
    </node>,
  );
  const page = open(numbers(50), Wide);
  const lefts = () =>
    page.list
      .content!.children.map(({ worldBox }) => worldBox.x - 100)
      .filter((x) => x > -180 && x < 400)
      .toSorted((a, b) => a - b);
  // The window's left edge is at 100. Rows of 180 with a gap of 20 follow each other every 200
  // units after the first 30, so the third would start at 430, outside.
  expect(lefts()).toEqual([30, 230]);
  page.list.scrollTo(49, 0.5);
  await advance(1000);
  // The content is 30 + 50 * 180 + 49 * 20 + 30 = 10040 long and scrolls by 9640 at most. Row 49
  // starts at 9830 and so shows at 190.
  expect(lefts()).toEqual([-10, 190]);
});

test("a panel ends after its rows or at the foot of its page, has room for words, and keeps still while rows load", async () => {
  const view = open([], Panelled);
  const panel = view.node.find("panel")!;
  const edges: number[][] = [];
  const steps: [rows: number, hasWords: boolean, hasList: boolean][] = [
    [0, false, true],
    [5, false, true],
    [0, false, true],
    [20, false, true],
    [0, true, true],
    [0, false, false],
  ];
  for (const [count, hasWords, hasList] of steps) {
    view.data = Array.from({ length: count }, () => 100);
    view.list.numItems = count;
    view.words.active = hasWords;
    view.list.node.active = hasList;
    await advance(50);
    // The first number is the panel's upper edge, which must stay at 450 - 40 = 410 in every step
    // while the height changes.
    edges.push([panel.y + panel.height / 2, panel.height]);
  }
  // Five rows need 500 + 10 + 30 = 540, and 840 is all that the page has room for (900 - 40 - 20).
  // The third step has no rows and no words yet, as during loading, and keeps the 540 from before.
  expect(edges).toEqual([840, 540, 540, 840, 370, 840].map((height) => [410, height]));
});
